/*
 * Shows one business card with ways to contact or visit the person and to edit, delete or share
 * the card. The card is read by id; while it is undefined only the coloured band is drawn, and
 * null shows the empty state. Contact buttons open `ContactSheet`, whereas visiting and managing
 * go through alert menus. Deleting runs from the menu through a confirmation to `remove`, which
 * leaves the page only after success is acknowledged.
 */
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { BackButton } from '@/components/ui/BackButton';
import { Btn } from '@/components/ui/Btn';
import { EmptyState } from '@/components/ui/EmptyState';
import { Foot } from '@/components/ui/Foot';
import { Icon, type IconName } from '@/components/ui/Icon';
import { usePageInsets } from '@/components/ui/pageInsets';
import { Text } from '@/components/ui/Text';
import { AppColor, edge, finger, radius, space } from '@/components/ui/theme';
import { BlockTitle } from '@/components/ui/Titles';
import { useOpen } from '@/components/useOpen';
import { showAlert } from '@/platform/alert';
import { $ShowToast } from '@/services/events';
import { openPage, usePageParams } from '@/services/navigation';
import { businessCards, cardOf, dropCard, headingOf, type CardId } from './cards';
import { ContactSheet } from './ContactSheet';
import { mapsHere, turnMap } from './maps';
import { askToDelete } from '../askToDelete';
import { useRecord } from '../record/useRecord';
import { useLeave } from '../useLeave';
import { Portrait } from '../ui/Portrait';

export interface ContactsDetailParams {
  id: CardId;
}

/**
 * Shared by both menus. `as const` keeps the style as the literal 'cancel'; otherwise TypeScript
 * widens it to string, which is too broad for a button style.
 */
const cancel = { text: '取消', style: 'cancel' as const };

/** One business card, and the ways to the person on it. */
export default function ContactsDetail() {
  const { id = 0 } = usePageParams<ContactsDetailParams>();
  const leave = useLeave();
  const { top } = usePageInsets();
  // `businessCards` is passed as a source of changes, the same one that the card list names,
  // because the edit page opened from here works on this very card.
  const { content: card } = useRecord(id, cardOf, { changes: [businessCards] });
  // One open state serves the call, message and mail buttons: each opens the same sheet, where the
  // way is then chosen.
  const contacts = useOpen();

  // Offers one entry per app in `mapsHere`, then cancel. The button that leads here is disabled
  // without an address or without apps, so the menu has at least one app and the empty fallback is
  // not reached by a press.
  const visit = () =>
    showAlert('提示', '请选择你要访问的app', [
      ...mapsHere.map((app) => ({ text: app, onPress: () => void turnMap(app, card?.addr ?? '') })),
      cancel,
    ]);
  // The return in the catch keeps a failed deletion on the page with the card still shown. The
  // success message can therefore appear only once `dropCard` has resolved.
  const remove = async () => {
    try {
      await dropCard(id);
    } catch {
      $ShowToast({ type: 'error', text: '删除失败' });
      return;
    }
    showAlert('删除成功', undefined, [{ text: '确定', onPress: leave }]);
  };
  // The deletion is handed over as a callback and not called here, so choosing the menu entry
  // alone removes nothing.
  const askToRemove = () => askToDelete('确定删除这张名片吗？', remove);
  // Editing passes only the id to the form page, which loads the card again for its draft.
  const manage = () =>
    showAlert('提示', '请选择', [
      { text: '编辑名片', onPress: () => openPage('UserProfileAddForm', { id }) },
      { text: '删除名片', style: 'destructive', onPress: askToRemove },
      cancel,
    ]);

  // The scroll view is pulled up over the band, so the white card overlaps the colour. The band
  // ends at 150 + `top` and the margin is `finger` - 150, so scrolling starts at `top` + `finger`,
  // right below the title row. With a `finger` of 44 the margin would be -106. Whoever changes the
  // 150 must change it in both places.
  return (
    <View style={styles.page}>
      <View style={[styles.band, { height: 150 + top, paddingTop: top }]}>
        <BackButton color={AppColor.ColorW} />
        <Text kind="pageTitle" role="heading" tone="white" numberOfLines={1} style={styles.title}>
          {card && headingOf(card)}
        </Text>
        <View style={styles.balance} />
      </View>
      {card === null && <EmptyState />}
      {card && (
        <>
          <ScrollView style={{ marginTop: finger - 150 }} contentContainerStyle={styles.content}>
            <View style={styles.card}>
              <View style={styles.person}>
                <Portrait name={headingOf(card)} size={70} />
                <View style={styles.texts}>
                  <Text kind="title" strong numberOfLines={1}>
                    {headingOf(card)}
                  </Text>
                  {!!card.remark && <Text kind="label">{card.remark}</Text>}
                  <Text kind="label">{card.company}</Text>
                </View>
              </View>
              <Line icon="ion/call-outline" text={card.tel_cell || card.tel_work} />
              <Line icon="ion/mail-outline" text={card.email} />
              <Line icon="ion/location-outline" text={card.addr} />
            </View>
            <View style={styles.actions}>
              <Action icon="ion/call" title="打电话" onPress={contacts.onToggle} />
              <Action icon="ion/chatbubble-ellipses" title="发短信" onPress={contacts.onToggle} />
              <Action icon="ion/mail" title="发邮件" onPress={contacts.onToggle} />
              <Action
                icon="ion/navigate"
                title="去拜访"
                disabled={!card.addr || !mapsHere.length}
                onPress={visit}
              />
            </View>
            <BlockTitle title="业务介绍" />
            <Text kind="label">{card.introduction || '暂无数据'}</Text>
          </ScrollView>
          <Foot>
            <Btn quiet title="管理名片" onPress={manage} btnStyle={styles.pill} />
            <Btn title="分享TA的名片" onPress={() => openPage('Share')} btnStyle={styles.pill} />
          </Foot>
          {contacts.isOpen && <ContactSheet card={card} onClose={contacts.onClose} />}
        </>
      )}
    </View>
  );
}

/**
 * The double negation matters: an empty text would otherwise be returned as a string, and React
 * Native does not allow a bare string inside a View. With false, the line and its gap vanish
 * altogether.
 */
const Line = ({ icon, text }: { icon: IconName; text?: string }) =>
  !!text && (
    <View style={styles.line}>
      <Icon name={icon} size={16} color={AppColor.ColorGrey} />
      <Text kind="label" style={styles.texts}>
        {text}
      </Text>
    </View>
  );

interface ActionProps {
  icon: IconName;
  title: string;
  disabled?: boolean;
  onPress: () => void;
}

/**
 * Pressed and disabled look the same, half transparent. `flex: 1` gives the four actions equal
 * widths whatever the length of their titles.
 */
const Action = ({ icon, title, disabled, onPress }: ActionProps) => (
  <Pressable
    accessibilityRole="button"
    disabled={disabled}
    onPress={onPress}
    style={({ pressed }) => [styles.action, (pressed || disabled) && styles.pressed]}
  >
    <Icon name={icon} size={24} color={AppColor.MianColor} />
    <Text>{title}</Text>
  </Pressable>
);

/**
 * `balance` is an empty block opposite the back button, so that the title is centred on the screen
 * and not in the space left over. `texts` is used both beside the portrait and in `Line`; its
 * `flex: 1` makes long addresses wrap there instead of running out of the card.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: AppColor.ColorW },
  band: { flexDirection: 'row', alignItems: 'flex-start', backgroundColor: AppColor.MianColor },
  title: { flex: 1, height: finger, lineHeight: finger, textAlign: 'center' },
  balance: { width: finger },
  content: { paddingHorizontal: '3%', paddingBottom: space.xl },
  card: {
    gap: space.sm,
    marginTop: space.md,
    padding: edge.inside,
    borderRadius: 8,
    backgroundColor: AppColor.ColorW,
    boxShadow: '0 2px 10px rgba(0,0,0,.12)',
  },
  person: { flexDirection: 'row', alignItems: 'center', gap: space.md, marginBottom: space.sm },
  texts: { flex: 1, gap: 2 },
  line: { flexDirection: 'row', gap: space.sm },
  actions: { flexDirection: 'row', marginVertical: space.lg },
  action: { flex: 1, alignItems: 'center', gap: space.xs, minHeight: finger },
  pressed: { opacity: 0.5 },
  pill: { borderRadius: radius.pill },
});
