/*
 * Shows a titled list of options in a bottom sheet whose height is worked out beforehand from the
 * number of options. While the options are absent a waiting sign stands in their place. A choice
 * first closes the sheet and then reports its position; every other way out only closes it.
 */
import { Platform, Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { onceClosed } from '@/platform/painted';
import { BottomSheet } from './BottomSheet';
import { choiceHeight, ChoiceList } from './ChoiceList';
import { Text } from './Text';
import { AppColor, space } from './theme';
import { Waiting } from './Waiting';

interface ActionSheetProps {
  title: string;
  /** Absent as long as they are on their way. */
  options?: readonly string[];
  /** The option in force. */
  chosen?: string;
  /** A choice changes something without a question. */
  acts?: boolean;
  /**
   * Gets the index in `options`, not the text, so equal texts stay distinct.
   */
  onChoose: (position: number) => void;
  /**
   * Also runs on a choice, before `onChoose`.
   */
  onClose: () => void;
}

const titleHeight = 57;
/**
 * The cancel row and the padding above it; keep it in step with `styles.foot` and `styles.cancel`.
 */
const cancelHeight = choiceHeight + space.sm;

/** Offers a list of options under a title. On Android the system's back closes it, elsewhere "取消" too. */
export function ActionSheet({ title, options, chosen, acts, onChoose, onClose }: ActionSheetProps) {
  const { height: window } = useWindowDimensions();
  const hasCancel = Platform.OS !== 'android';
  // Absent options count as three rows, an empty list as none. The sheet takes this height up to
  // 70% of the window: at most 560 in a window 800 high.
  const height = titleHeight + (options?.length ?? 3) * choiceHeight + (hasCancel ? cancelHeight : 0);
  return (
    <BottomSheet height={Math.min(height, window * 0.7)} drag="anywhere" onClose={onClose}>
      <Text kind="label" numberOfLines={1} style={styles.title}>
        {title}
      </Text>
      {options ? (
        <ChoiceList
          label={title}
          options={options}
          chosen={chosen}
          acts={acts}
          onChoose={(position) => {
            onClose();
            // Waits for the closing, so that whatever the choice opens doesn't meet this sheet
            // still on the screen.
            onceClosed(() => onChoose(position));
          }}
          textStyle={styles.option}
        />
      ) : (
        <Waiting />
      )}
      {hasCancel && (
        <View style={styles.foot}>
          <Pressable accessibilityRole="button" onPress={onClose} style={styles.cancel}>
            <Text kind="title">取消</Text>
          </Pressable>
        </View>
      )}
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  title: {
    paddingHorizontal: space.lg,
    paddingBottom: space.md,
    textAlign: 'center',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: AppColor.borderColor,
  },
  option: { textAlign: 'center' },
  foot: { paddingTop: space.sm, backgroundColor: AppColor.MainGrey },
  cancel: {
    height: choiceHeight,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: AppColor.ColorW,
  },
});
