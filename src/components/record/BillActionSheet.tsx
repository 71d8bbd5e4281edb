import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { BottomSheet } from '../ui/BottomSheet';
import { Icon, type IconName } from '../ui/Icon';
import { Text } from '../ui/Text';
import { AppColor, radius, space } from '../ui/theme';

export interface SheetAction {
  text: string;
  icon: IconName;
  /** Decides by itself whether the sheet closes. */
  onPress: () => void;
}

interface BillActionSheetProps {
  isOpen: boolean;
  onClose: () => void;
  BillID: string | number;
  actions: readonly SheetAction[];
}

export function BillActionSheet({ isOpen, onClose, BillID, actions }: BillActionSheetProps) {
  if (!isOpen) return null;
  return (
    <BottomSheet height={340} drag="anywhere" color={AppColor.MainGrey} onClose={onClose}>
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.card}>
          {actions.map(({ text, icon, onPress }, index) => (
            <Pressable
              key={text}
              accessibilityRole="button"
              onPress={onPress}
              style={({ pressed }) => [styles.row, index > 0 && styles.next, pressed && styles.pressed]}
            >
              <Text>{text}</Text>
              <Icon name={icon} size={18} color={AppColor.Color6} />
            </Pressable>
          ))}
        </View>
        {/* Many entries leave less room above the id, which must be seen without scrolling. */}
        <Text
          selectable
          kind="note"
          style={[styles.id, actions.length > 5 && styles.near]}
        >{`单据ID：${BillID}`}</Text>
      </ScrollView>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 20, paddingBottom: space.lg },
  card: { paddingHorizontal: space.lg, borderRadius: radius.lg, backgroundColor: AppColor.ColorW },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', height: 40 },
  next: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: AppColor.LightGrey },
  pressed: { opacity: 0.6 },
  id: { marginTop: 80, textAlign: 'center' },
  near: { marginTop: space.xl },
});
