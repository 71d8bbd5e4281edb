/*
 * Draws one contact as a pressable row, with the avatar and the divider that belong to it. The row
 * keeps no state: its props decide how it looks, and a press hands the whole contact to choose.
 * The avatar takes no contact and is the same for everybody, which is why SendCard can use it for
 * several people.
 */
import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Divider } from '@/components/ui/Divider';
import { Icon } from '@/components/ui/Icon';
import { Text } from '@/components/ui/Text';
import { AppColor, edge, radius, space } from '@/components/ui/theme';
import { Tick } from '@/components/ui/Tick';
import type { ImContact } from '@/services/channel';

interface ContactRowProps {
  contact: ImContact;
  /** Undefined while one tap chooses one person. */
  ticked?: boolean;
  choose: (contact: ImContact) => void;
}

/**
 * memo compares the props by identity, so a tick redraws only the rows whose ticked changed, as
 * long as choose and the contacts stay the same objects. A ticked of false still draws an empty
 * box; only undefined takes it away.
 */
export const ContactRow = memo(function ContactRow({ contact, ticked, choose }: ContactRowProps) {
  return (
    <Pressable
      role={ticked === undefined ? 'button' : 'checkbox'}
      aria-checked={ticked}
      onPress={() => choose(contact)}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      {ticked !== undefined && <Tick on={ticked} />}
      <Avatar />
      <View style={styles.line}>
        <Text kind="title" numberOfLines={1} style={styles.name}>
          {contact.Name}
        </Text>
        <Icon name="ion/information-circle-outline" color={AppColor.ColorGrey} />
      </View>
    </Pressable>
  );
});

export const ContactDivider = () => (
  <View style={styles.divider}>
    <Divider />
  </View>
);

export const Avatar = () => (
  <View style={styles.avatar}>
    <Icon name="ion/person" size={20} color={AppColor.MianColor} />
  </View>
);

/**
 * The line gives the row its height: 58 against the avatar's 38 leaves 10 above and below it.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.md, paddingLeft: edge.inside },
  pressed: { opacity: 0.6 },
  avatar: {
    width: 38,
    height: 38,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: AppColor.LightMain,
    borderRadius: radius.pill,
  },
  line: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.md,
    height: 58,
    paddingRight: edge.inside,
  },
  name: { flex: 1 },
  divider: { marginLeft: edge.inside },
});
