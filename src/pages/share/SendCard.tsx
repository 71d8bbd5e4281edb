import { Pressable, StyleSheet, View } from 'react-native';
import { Dialog } from '@/components/ui/Dialog';
import { Text } from '@/components/ui/Text';
import { AppColor, fontSizeMap, radius, space } from '@/components/ui/theme';
import type { Contact } from '@/services/channel';
import { Avatar } from './ContactRow';

interface SendCardProps {
  people: Contact[];
  onCancel: () => void;
  onSend: () => void;
}

/** Shows who has been chosen before anything is sent. */
export function SendCard({ people, onCancel, onSend }: SendCardProps) {
  return (
    <Dialog onClose={onCancel}>
      <View style={styles.card}>
        <Text style={styles.label}>已选择</Text>
        <View style={styles.people}>
          <Avatar />
          <Text numberOfLines={1} style={styles.names}>
            {people.map(({ Name }) => Name).join('、')}
          </Text>
        </View>
        <View style={styles.buttons}>
          <Pressable accessibilityRole="button" onPress={onCancel} style={styles.button}>
            <Text style={styles.buttonText}>取消</Text>
          </Pressable>
          <View style={styles.divider} />
          <Pressable accessibilityRole="button" onPress={onSend} style={styles.button}>
            <Text style={[styles.buttonText, styles.send]}>{`发送（${people.length}）`}</Text>
          </Pressable>
        </View>
      </View>
    </Dialog>
  );
}

const styles = StyleSheet.create({
  card: { width: '80%', paddingTop: space.lg, borderRadius: radius.lg, backgroundColor: AppColor.ColorW },
  label: { paddingHorizontal: space.lg, fontSize: fontSizeMap.md, fontWeight: '600' },
  people: { flexDirection: 'row', alignItems: 'center', gap: space.md, padding: space.lg },
  names: { flex: 1, fontSize: fontSizeMap.md },
  buttons: {
    flexDirection: 'row',
    alignItems: 'center',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: AppColor.LightGrey,
  },
  button: { flex: 1, alignItems: 'center', paddingVertical: 14 },
  divider: { width: StyleSheet.hairlineWidth, height: 20, backgroundColor: AppColor.LightGrey },
  buttonText: { fontSize: fontSizeMap.md, color: AppColor.Color6 },
  send: { color: AppColor.MianColor },
});
