import { useState, type ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { BottomSheet } from '../BottomSheet';
import { Text } from '../Text';
import { AppColor, fontSizeMap, space } from '../theme';

interface ConfirmSheetProps<Choice> {
  title?: string;
  initial: Choice;
  onClose: () => void;
  onConfirm: (choice: Choice) => void;
  children: (choice: Choice, choose: (choice: Choice) => void) => ReactNode;
}

/** A sheet of wheels whose choice counts once it is confirmed. */
export function ConfirmSheet<Choice>({
  title = '',
  initial,
  onClose,
  onConfirm,
  children,
}: ConfirmSheetProps<Choice>) {
  const [choice, choose] = useState(initial);
  return (
    <BottomSheet height={315} drag="nowhere" onClose={onClose}>
      <View style={styles.bar}>
        <Pressable accessibilityRole="button" hitSlop={space.sm} onPress={onClose}>
          <Text style={styles.cancel}>取消</Text>
        </Pressable>
        <Text numberOfLines={1} style={styles.title}>
          {title}
        </Text>
        <Pressable accessibilityRole="button" hitSlop={space.sm} onPress={() => onConfirm(choice)}>
          <Text style={styles.confirm}>确定</Text>
        </Pressable>
      </View>
      <View style={styles.wheels}>{children(choice, choose)}</View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: space.lg,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: AppColor.LightGrey,
  },
  title: { flex: 1, textAlign: 'center', fontSize: fontSizeMap.md, fontWeight: 'bold' },
  cancel: { fontSize: fontSizeMap.md, color: AppColor.Color6 },
  confirm: { fontSize: fontSizeMap.md, fontWeight: 'bold', color: AppColor.MianColor },
  wheels: { flex: 1, justifyContent: 'center', paddingHorizontal: space.lg },
});
