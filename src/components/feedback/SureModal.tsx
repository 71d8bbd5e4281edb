/*
 * A notice that its holder opens through a ref instead of props. `settingModal` stores the content
 * and opens it, and the button closes it and then calls `sure`. While closed it renders nothing,
 * but it must stay mounted for the ref to work.
 */
import { useImperativeHandle, useState, type ReactNode, type Ref } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { Text } from '../ui/Text';
import { AppColor, finger, radius, space } from '../ui/theme';

export interface SureModalHandle {
  /** Opens it with a text or an element. */
  settingModal: (content: ReactNode | (() => ReactNode)) => void;
}

interface SureModalProps {
  ref: Ref<SureModalHandle>;
  /** Called once "确定" has closed it. */
  sure?: () => void;
}

/** A notice over the page that holds it; only "确定" closes it. */
export function SureModal({ ref, sure }: SureModalProps) {
  const [open, setOpen] = useState(false);
  const [content, setContent] = useState<ReactNode>('');
  // The handle uses nothing but state setters, so it doesn't matter that each render makes a new
  // one.
  useImperativeHandle(ref, () => ({
    settingModal(next) {
      // React would take a function given to `setContent` as an updater, so it is called first.
      // The result is kept as it was on opening and doesn't follow later changes in the caller.
      setContent(typeof next === 'function' ? next() : next);
      setOpen(true);
    },
  }));
  if (!open) return null;
  const close = () => {
    // Closed before `sure` runs, so that `sure` may open the next notice without having it closed
    // again.
    setOpen(false);
    sure?.();
  };
  return (
    <View role="dialog" aria-modal accessibilityViewIsModal style={styles.shade}>
      <View style={styles.card}>
        <ScrollView style={styles.scroller} contentContainerStyle={styles.content}>
          {typeof content === 'string' ? (
            <Text kind="title" style={styles.text}>
              {content}
            </Text>
          ) : (
            content
          )}
        </ScrollView>
        <Pressable
          accessibilityRole="button"
          onPress={close}
          style={({ pressed }) => [styles.button, pressed && styles.pressed]}
        >
          <Text kind="title" tone="blue">
            确定
          </Text>
        </Pressable>
      </View>
    </View>
  );
}

/**
 * The card grows with its content up to 80% of the height. From there only `scroller` shrinks,
 * which keeps the button in view.
 */
const styles = StyleSheet.create({
  shade: {
    ...StyleSheet.absoluteFill,
    zIndex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: AppColor.mask,
  },
  card: {
    width: '80%',
    maxHeight: '80%',
    borderRadius: radius.lg,
    overflow: 'hidden',
    backgroundColor: AppColor.ColorW,
  },
  scroller: { flexGrow: 0, flexShrink: 1 },
  content: { alignItems: 'center', padding: space.lg },
  text: { maxWidth: '100%' },
  button: {
    height: finger,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: AppColor.LightGrey,
  },
  pressed: { backgroundColor: AppColor.MainGrey },
});
