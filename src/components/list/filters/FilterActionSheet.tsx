/*
 * Builds the frame of a drawer from a scrolling column and a pair of buttons beneath it, along
 * with a row and a title for its content. FilterActionSheet puts the column and the buttons
 * together and passes the button props through untouched; the pieces are exported too and can be
 * used alone. Nothing here keeps state: what a press does is up to the handlers of the caller.
 * Looks start from the shared FilterComponentStyles and are adjusted by the local styles.
 */
import type { ReactNode } from 'react';
import {
  Pressable,
  ScrollView,
  StyleSheet,
  View,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { KeyboardRoom } from '@/components/ui/KeyboardRoom';
import { usePageInsets } from '@/components/ui/pageInsets';
import { Text } from '@/components/ui/Text';
import { AppColor } from '@/components/ui/theme';
import { FilterComponentStyles } from './FilterComponentStyles';

/**
 * Texts and handlers are required for both buttons. The style props come last in each style list,
 * so they win over the defaults.
 */
interface BtnGroupProps {
  leftText: string;
  handlerLeftClick: () => void;
  leftStyle?: StyleProp<ViewStyle>;
  leftTextStyle?: StyleProp<TextStyle>;
  rightText: string;
  handlerRightClick: () => void;
  rightStyle?: StyleProp<ViewStyle>;
  rightTextStyle?: StyleProp<TextStyle>;
}

/** The body of a drawer: a scrolling column over two buttons, which stay in reach above the keyboard. */
export function FilterActionSheet({ children, ...buttons }: BtnGroupProps & { children: ReactNode }) {
  // The bottom inset is padding on the outermost view, so the buttons stay clear of the screen's
  // lower edge while the column above them takes the height that is left.
  const { bottom } = usePageInsets();
  return (
    <View style={[styles.fill, { paddingBottom: bottom }]}>
      <KeyboardRoom>
        <CreateScrollView>{children}</CreateScrollView>
        <FilterActionSheetBtnGroup {...buttons} />
      </KeyboardRoom>
    </View>
  );
}

export function CreateScrollView({ children }: { children: ReactNode }) {
  // With "handled", a tap on a button or field inside works at once while the keyboard is open,
  // instead of being spent on closing it. Dragging the column does close it.
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="on-drag"
      style={styles.scroll}
      contentContainerStyle={styles.column}
    >
      {children}
    </ScrollView>
  );
}

/** Two buttons side by side: the quiet one at the left, the filled one at the right. */
export function FilterActionSheetBtnGroup({
  leftText,
  handlerLeftClick,
  leftStyle,
  leftTextStyle,
  rightText,
  handlerRightClick,
  rightStyle,
  rightTextStyle,
}: BtnGroupProps) {
  // Order matters in the style lists: the shared btns style fills a button with the main colour,
  // and the quiet style after it turns the left one white. The button style's flex of 1 shares the
  // width evenly, in place of the 43.5% from the shared style. The handlers are wrapped so that
  // they are called without the press event.
  return (
    <View style={[FilterComponentStyles.Container, styles.buttons]}>
      <Pressable
        accessibilityRole="button"
        onPress={() => handlerLeftClick()}
        style={[FilterComponentStyles.btns, styles.button, styles.quiet, leftStyle]}
      >
        <Text style={[FilterComponentStyles.btnsText, styles.label, styles.quietLabel, leftTextStyle]}>
          {leftText}
        </Text>
      </Pressable>
      <Pressable
        accessibilityRole="button"
        onPress={() => handlerRightClick()}
        style={[FilterComponentStyles.btns, styles.button, rightStyle]}
      >
        <Text style={[FilterComponentStyles.btnsText, styles.label, rightTextStyle]}>{rightText}</Text>
      </Pressable>
    </View>
  );
}

/** A row of cells of equal width. */
export function FilterActionSheetItem({
  children,
  style,
}: {
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
}) {
  // Sets the direction, the full width and the gap, but no widths for the children: cells come out
  // equal only if they bring their own flex.
  return <View style={[FilterComponentStyles.Container, styles.row, style]}>{children}</View>;
}

export function FilterTitle({ title }: { title: string }) {
  return <Text style={FilterComponentStyles.title}>{title}</Text>;
}

/**
 * The column and the buttons have the same maximum width of 720 and the same side padding of 12,
 * so their edges line up on a wide screen too.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  scroll: {
    flex: 1,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: AppColor.borderColor,
  },
  column: {
    width: '100%',
    maxWidth: 720,
    alignSelf: 'center',
    paddingHorizontal: 12,
    paddingTop: 4,
    paddingBottom: 16,
    gap: 16,
  },
  row: { gap: 10 },
  buttons: {
    alignSelf: 'center',
    maxWidth: 720,
    gap: 10,
    paddingVertical: 10,
    paddingHorizontal: 12,
  },
  button: { flex: 1 },
  quiet: { backgroundColor: AppColor.ColorW },
  label: { fontSize: 16 },
  quietLabel: { color: AppColor.MianColor },
});
