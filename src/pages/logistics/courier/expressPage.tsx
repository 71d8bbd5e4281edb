import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDraft } from '@/components/form/useDraft';
import { ActionSheet } from '@/components/ui/ActionSheet';
import { Btn } from '@/components/ui/Btn';
import { ListMenu } from '@/components/ui/Card';
import { FormScroll } from '@/components/ui/FormScroll';
import { ListItem } from '@/components/ui/ListItem';
import { usePageInsets } from '@/components/ui/pageInsets';
import { Text } from '@/components/ui/Text';
import { AppColor, edge, space } from '@/components/ui/theme';
import { showAlert } from '@/platform/alert';
import { noteAsker } from '@/platform/appUser';
import { RequestExpress, type ExpressOrder } from '@/services/courier';
import { draftKey, draftOf, keepDraft } from '@/services/drafts';
import { textOf } from '@/services/format';
import { Unanswered } from '@/services/http';
import { SessionOver } from '@/services/session';
import { BusinessCard } from './BusinessCard';
import { DatePop } from './DatePop';
import { ExpressInformation } from './ExpressInformation';
import { LeaveMessage } from './LeaveMessage';
import { isOver, kuaidicom, newOrder, readWeight } from './order';

/** What every part of the form is given. */
export interface OrderProps {
  expressInfo: ExpressOrder;
  /** Takes what has changed. */
  edit: (changed: Partial<ExpressOrder>) => void;
}

const couriers = Object.keys(kuaidicom);

/** Orders a courier to fetch a parcel. */
export default function ExpressPage() {
  const [opened] = useState(() => new Date());
  const draft = useDraft(() => newOrder(opened));
  const expressInfo = draft.value;
  const [sheet, setSheet] = useState<'cargo' | 'courier' | 'time' | 'remark'>();
  const { bottom } = usePageInsets();

  const form: OrderProps = {
    expressInfo,
    edit: (changed) => draft.enter((now) => ({ ...now, ...changed })),
  };
  const close = () => setSheet(undefined);

  const route = useRoute();
  /** Kept beside the form as long as a courier may be on his way already, also for whoever opens the page anew. */
  const [unanswered] = useState(() => draftKey(route, 'unanswered'));
  const askAndOrder = () => {
    if (!expressInfo.sendManMobile) return showAlert('提示', '请选择寄件人');
    if (!expressInfo.recManMobile) return showAlert('提示', '请选择收件人');
    if (isOver(expressInfo, new Date())) {
      setSheet('time');
      return showAlert('提示', '期望上门时间已过，请重新选择');
    }
    if (!draftOf(unanswered)) return void order();
    showAlert('提示', '上一单可能已经下单成功，请先与快递公司核对。确定再下一单吗？', [
      { text: '取消', style: 'cancel' },
      { text: '再下一单', onPress: () => void order() },
    ]);
  };
  const order = async () => {
    const weight = readWeight(expressInfo.weight);
    if (!weight) return showAlert('警告', '您输入的重量不正确，正确示例：1.5');
    const send = async () => {
      const { returnCode, message, data } = await RequestExpress({ ...expressInfo, weight });
      keepDraft(unanswered);
      const isTaken = String(returnCode) === '200';
      if (isTaken) showAlert('下单成功', `订单ID：${textOf(data?.orderId)}`);
      else showAlert('下单失败', message || '请稍后重试');
      return isTaken;
    };
    const isHis = noteAsker();
    try {
      await draft.submit(send, () => draft.fill(() => expressInfo));
    } catch (reason) {
      if (reason instanceof Unanswered) {
        keepDraft(unanswered, true);
        if (isHis()) showAlert('未收到答复', '订单可能已经提交，请先与快递公司核对，以免重复下单');
      } else if (!(reason instanceof SessionOver)) showAlert('下单失败', '请检查网络后重试');
    }
  };

  return (
    <View style={styles.page}>
      <FormScroll form={draft} contentContainerStyle={styles.content}>
        <Text kind="blockTitle" role="heading" style={styles.title}>
          常规下单
        </Text>
        <BusinessCard {...form} />
        <ListMenu>
          <ListItem title="物品信息" note={expressInfo.cargo} onPress={() => setSheet('cargo')} />
          <ListItem
            title="快递公司"
            note={kuaidicom[expressInfo.kuaidicom]}
            onPress={() => setSheet('courier')}
          />
          <ListItem title="期望上门时间" note={expressInfo.dayType} onPress={() => setSheet('time')} />
          <ListItem
            title="给快递员留言"
            note={
              <Text kind="label" numberOfLines={1} style={styles.remark}>
                {expressInfo.remark}
              </Text>
            }
            onPress={() => setSheet('remark')}
          />
        </ListMenu>
      </FormScroll>
      <View style={[styles.foot, { paddingBottom: bottom + edge.card }]}>
        <Text>
          预估总价
          <Text kind="same" strong>
            {' ¥--'}
          </Text>
        </Text>
        <Btn acts title="下单" disabled={draft.resting} onPress={askAndOrder} btnStyle={styles.order} />
      </View>
      {sheet === 'cargo' && <ExpressInformation {...form} onClose={close} />}
      {sheet === 'time' && <DatePop {...form} opened={opened} onClose={close} />}
      {sheet === 'remark' && <LeaveMessage {...form} onClose={close} />}
      {sheet === 'courier' && (
        <ActionSheet
          title="快递公司"
          options={Object.values(kuaidicom)}
          chosen={kuaidicom[expressInfo.kuaidicom]}
          onChoose={(position) => form.edit({ kuaidicom: couriers[position] })}
          onClose={close}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { paddingBottom: edge.card },
  title: { marginTop: edge.inside, marginHorizontal: edge.text },
  remark: { flexShrink: 1, maxWidth: '60%' },
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingTop: edge.card,
    paddingHorizontal: edge.text,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: AppColor.borderColor,
    backgroundColor: AppColor.ColorW,
  },
  order: { marginTop: 0, paddingHorizontal: space.xl * 2 },
});
