import { StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '@/components/ui/Icon';
import { AppColor } from '@/components/ui/theme';

const senders = {
  approvals: ['material/stamper', '#d95c61'],
  pickUps: ['material/truck-outline', '#d95c61'],
  system: ['ion/notifications', '#e1a54e'],
  colleague: ['ion/person', AppColor.ColorGrey],
} as const satisfies Record<string, [IconName, string]>;

export type Sender = keyof typeof senders;

export function Avatar({ sender }: { sender: Sender }) {
  const [icon, backgroundColor] = senders[sender];
  return (
    <View style={[styles.disc, { backgroundColor }]}>
      <Icon name={icon} size={20} color={AppColor.ColorW} />
    </View>
  );
}

const styles = StyleSheet.create({
  disc: { alignItems: 'center', justifyContent: 'center', width: 36, height: 36, borderRadius: 18 },
});
