import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { BottomSheet } from '../ui/BottomSheet';
import { choiceHeight } from '../ui/ChoiceList';
import { Text } from '../ui/Text';
import { AppColor, radius, space } from '../ui/theme';

export interface SheetAction {
  text: string;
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
    <BottomSheet drag="anywhere" color={AppColor.MainGrey} onClose={onClose}>
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.card}>
          {actions.map(({ text, onPress }, index) => (
            <Pressable
              key={text}
              accessibilityRole="button"
              onPress={onPress}
              style={({ pressed }) => [styles.row, index > 0 && styles.next, pressed && styles.pressed]}
            >
              <Text kind="title" tone={text.startsWith('删除') ? 'red' : 'plain'}>
                {text}
              </Text>
            </Pressable>
          ))}
        </View>
        <Text selectable kind="note" style={styles.id}>{`单据ID：${BillID}`}</Text>
      </ScrollView>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 20, paddingBottom: space.lg },
  card: { paddingHorizontal: space.lg, borderRadius: radius.lg, backgroundColor: AppColor.ColorW },
  row: { alignItems: 'center', justifyContent: 'center', height: choiceHeight },
  next: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: AppColor.LightGrey },
  pressed: { opacity: 0.6 },
  id: { marginTop: space.lg, textAlign: 'center' },
});
