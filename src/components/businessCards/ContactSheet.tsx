/*
 * Offers calling, texting and mailing the person on a card from a bottom sheet. `waysTo` turns the
 * card into three entries, each with a ready link, and a press closes the sheet and hands the link
 * to the system. An entry without a contact stays visible but is faint and cannot be pressed.
 */
import { Linking, Pressable, StyleSheet, View } from 'react-native';
import { BottomSheet } from '@/components/ui/BottomSheet';
import { Btn } from '@/components/ui/Btn';
import { Icon, type IconName } from '@/components/ui/Icon';
import { Text } from '@/components/ui/Text';
import { AppColor, edge, space } from '@/components/ui/theme';
import type { ContactCard } from './cards';

interface Way {
  title: string;
  icon: IconName;
  contact: string;
  link: string;
}

/** Their signs mean what they are in an address, too. */
const written = (contact: string) => encodeURIComponent(contact).replace(/%(2B|40)/g, decodeURIComponent);

const waysTo = ({ tel_cell = '', tel_work = '', email = '' }: ContactCard): Way[] => {
  // The mobile number comes first; the landline serves both calling and texting when there is
  // none.
  const phone = tel_cell || tel_work;
  // Spaces go and the plus sign is kept: "+86 10 1234" becomes "+86101234", not "%2B86101234".
  const number = written(phone.replace(/\s/g, ''));
  // A link cannot carry Chinese characters as they are, so the subject is percent-encoded.
  const subject = encodeURIComponent('发邮件');
  return [
    { title: '打电话', icon: 'ion/call-outline', contact: phone, link: `tel:${number}` },
    { title: '发短信', icon: 'ion/chatbubble-outline', contact: phone, link: `sms:${number}` },
    {
      title: '发邮件',
      icon: 'ion/mail-outline',
      contact: email,
      link: `mailto:${written(email.trim())}?subject=${subject}&body=`,
    },
  ];
};

/**
 * Shared by the row style and the sheet's height, 3 × 64 + 110 = 302, so a fourth way needs a
 * larger factor there.
 */
const rowHeight = 64;

/** The ways to reach somebody, each of which opens the phone's own app. */
export const ContactSheet = ({ card, onClose }: { card: ContactCard; onClose: () => void }) => (
  <BottomSheet height={3 * rowHeight + 110} onClose={onClose}>
    {waysTo(card).map(({ title, icon, contact, link }) => (
      <Pressable
        key={title}
        accessibilityRole="button"
        disabled={!contact}
        onPress={() => {
          // Closes first, so the sheet is gone when the user comes back. A device that cannot open
          // the link is passed over in silence.
          onClose();
          Linking.openURL(link).catch(() => undefined);
        }}
        style={({ pressed }) => [styles.row, (pressed || !contact) && styles.faint]}
      >
        <Icon name={icon} size={24} color={AppColor.MianColor} />
        <View style={styles.texts}>
          <Text kind="title">{title}</Text>
          <Text kind="label" numberOfLines={1}>
            {contact}
          </Text>
        </View>
      </Pressable>
    ))}
    <Btn quiet title="关闭" onPress={onClose} btnStyle={styles.close} />
  </BottomSheet>
);

const styles = StyleSheet.create({
  row: {
    height: rowHeight,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.lg,
    paddingHorizontal: edge.text,
  },
  faint: { opacity: 0.5 },
  texts: { flex: 1, gap: 2 },
  close: { marginHorizontal: edge.text },
});
