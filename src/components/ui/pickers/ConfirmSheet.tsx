import { useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { settleWheels } from '@/platform/pickers/useTurning';
import { useSteady } from '@/platform/useSteady';
import { BottomSheet } from '../BottomSheet';
import { WordButton } from '../Press';
import { Text } from '../Text';
import { AppColor, space } from '../theme';

interface ConfirmSheetProps<Choice> {
  title?: string;
  height?: number;
  initial: Choice;
  onClose: () => void;
  onConfirm: (choice: Choice) => void;
  children: (choice: Choice, choose: (choice: Choice) => void) => ReactNode;
}

/** A sheet of wheels whose choice counts once it is confirmed. */
export function ConfirmSheet<Choice>({
  title = '',
  height = 315,
  initial,
  onClose,
  onConfirm,
  children,
}: ConfirmSheetProps<Choice>) {
  const [choice, setChoice] = useState(initial);
  const newest = useRef(initial);
  const choose = useSteady((chosen: Choice) => {
    newest.current = chosen;
    setChoice(chosen);
  });
  const confirm = () => {
    settleWheels();
    onConfirm(newest.current);
  };
  return (
    <BottomSheet height={height} drag="nowhere" onClose={onClose}>
      <View style={styles.bar}>
        <WordButton title="取消" tone="quiet" onPress={onClose} />
        <Text kind="blockTitle" numberOfLines={1} style={styles.title}>
          {title}
        </Text>
        <WordButton title="确定" onPress={confirm} />
      </View>
      <View style={styles.wheels}>{children(choice, choose)}</View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: space.sm,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: AppColor.borderColor,
  },
  title: { flex: 1, textAlign: 'center' },
  wheels: { flex: 1, justifyContent: 'center', paddingHorizontal: space.lg },
});
