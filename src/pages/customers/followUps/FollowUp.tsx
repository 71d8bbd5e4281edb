import { Pressable, StyleSheet, View } from 'react-native';
import { askToDelete } from '@/components/askToDelete';
import { CustomScrollView } from '@/components/list/CustomScrollView';
import { useRecord } from '@/components/record/useRecord';
import { useMenu, type Action } from '@/components/ui/ActionMenu';
import { ListMenu } from '@/components/ui/Card';
import { Icon } from '@/components/ui/Icon';
import { LoadingPlaceholder } from '@/components/ui/LoadingPlaceholder';
import { Text } from '@/components/ui/Text';
import { AppColor, edge, ink, space } from '@/components/ui/theme';
import { useLeave } from '@/components/useLeave';
import { write } from '@/services/ask';
import { $ShowToast } from '@/services/events';
import { formatTime } from '@/services/dates';
import { formDate, textOf } from '@/services/format';
import { openPage, usePageParams } from '@/services/navigation';
import type { BillRecord } from '@/services/rows';
import { GetCus_GenJinView, handler, picturesOf, type FollowUpParams } from './requests';
import { StoredPictures } from './StoredPictures';

const rows = [
  ['客户信息', 'CompanyName'],
  ['制单人', 'UserName'],
  ['联系人', 'ContactID'],
  ['跟进内容', 'Content'],
  ['附件上传', 'Files'],
  ['地址定位', 'Positioning'],
  ['跟进类型', 'Type'],
  ['到访时间', 'Date_Begin'],
  ['结束时间', 'Date_End'],
  ['下次跟进时间', 'Date_Next'],
] as const;

/** One follow-up. */
export default function FollowUp() {
  const leave = useLeave();
  const { BillID, UserName } = usePageParams<FollowUpParams>();
  const { content, retry } = useRecord(BillID, GetCus_GenJinView, {
    changes: [`${handler}?action=Save`],
  });

  const remove = async () => {
    if (!(await write(`${handler}?action=Delete`, { query: { BillID: textOf(BillID) } }, '删除失败'))) return;
    $ShowToast({ type: 'success', text: '删除成功' });
    leave();
  };
  const actions: Action[] = [
    ['编辑跟进', () => openPage('CustomerVisitPlan', { BillID })],
    ['删除跟进', () => askToDelete('确定删除这条跟进吗？', remove, { title: '删除跟进' })],
  ];
  const menu = useMenu('客户跟进', content ? actions : [], ink.white);

  if (!content) return <LoadingPlaceholder onRetry={retry} />;
  const record: BillRecord = { ...content, UserName: content.UserName ?? UserName };
  const next = textOf(record.Date_Next);
  return (
    <View style={styles.page}>
      <CustomScrollView>
        <View style={styles.band}>
          <HeadStatus title="跟进时间" value={next && formDate(next)} />
          <HeadStatus title="关联任务与计划" value={textOf(record.Name) || '-'} />
          <HeadStatus title="任务类型" value={textOf(record.Type) || '-'} />
        </View>
        <ListMenu style={styles.card}>
          {rows.map(
            ([title, key]) =>
              // Nobody fills in who made it.
              (key !== 'UserName' || textOf(record[key])) && (
                <Fact key={key} {...{ title, record }} field={key} />
              ),
          )}
        </ListMenu>
      </CustomScrollView>
      {menu}
    </View>
  );
}

const HeadStatus = ({ title, value }: { title: string; value: string }) => (
  <View style={styles.status}>
    <Text kind="note" tone="white">
      {title}
    </Text>
    <Text strong tone="white" numberOfLines={2} style={styles.statusValue}>
      {value}
    </Text>
  </View>
);

interface FactProps {
  title: string;
  field: (typeof rows)[number][1];
  record: BillRecord;
}

function Fact({ title, field, record }: FactProps) {
  if (field === 'Files') {
    const pictures = picturesOf(record);
    return (
      <View style={styles.fact}>
        <Text kind="label">{title}</Text>
        {pictures.length > 0 ? (
          <StoredPictures pictures={pictures} />
        ) : (
          <Text kind="title" tone="hint">
            未上传附件
          </Text>
        )}
      </View>
    );
  }
  const value = textOf(record[field]);
  const text = field === 'Date_Next' && value ? formatTime(value, 'YYYY-MM-DD HH:mm:ss') : value;
  const fact = (
    <>
      <Text kind="label">{title}</Text>
      <Text kind="title" tone={text ? 'plain' : 'hint'}>
        {text || `未填写${title}`}
      </Text>
    </>
  );
  if (field !== 'Content') return <View style={styles.fact}>{fact}</View>;
  return (
    <Pressable
      accessibilityRole="link"
      accessibilityHint="打开该客户的全部跟进"
      onPress={() => openPage('CusVisitList', { VendorID: textOf(record.VendorID) })}
      style={({ pressed }) => [styles.link, pressed && styles.pressed]}
    >
      <View style={[styles.fact, styles.grow]}>{fact}</View>
      <Icon name="ion/chevron-forward" size={16} color={AppColor.ColorGrey} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: AppColor.MainGrey },
  band: {
    flexDirection: 'row',
    gap: space.sm,
    paddingTop: space.lg,
    paddingHorizontal: edge.text,
    // The card lies over its lower part.
    paddingBottom: 45,
    backgroundColor: 'rgb(103,139,255)',
  },
  status: { flex: 1, alignItems: 'center', gap: space.xs },
  statusValue: { textAlign: 'center' },
  card: { marginTop: -30, marginBottom: edge.card },
  fact: { gap: space.xs, paddingVertical: space.md },
  link: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
  grow: { flex: 1 },
  pressed: { opacity: 0.6 },
});
