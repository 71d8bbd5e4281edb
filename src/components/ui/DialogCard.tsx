import { Fragment, type ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { InertView } from '@/platform/InertView';
import { Text } from './Text';
import { AppColor, edge, finger, radius } from './theme';

interface DialogCardProps {
  title?: string;
  /** The last one is the one to take. */
  buttons: readonly { title: string; onPress: () => void }[];
  /** What stands in it is on its way. */
  resting?: boolean;
  children?: ReactNode;
}

const main = { tone: 'blue', strong: true } as const;
const lesser = { tone: 'quiet' } as const;

/** The card of a `Dialog`, with its answers side by side at its foot. */
export function DialogCard({ title, buttons, resting = false, children }: DialogCardProps) {
  return (
    <View style={styles.card}>
      {title && (
        <Text kind="blockTitle" role="heading" style={styles.title}>
          {title}
        </Text>
      )}
      <InertView inert={resting} style={styles.content}>
        {children}
      </InertView>
      <View style={styles.buttons}>
        {buttons.map(({ title: answer, onPress }, place) => (
          <Fragment key={answer}>
            {place > 0 && <View style={styles.divider} />}
            <Pressable
              accessibilityRole="button"
              onPress={onPress}
              style={({ pressed }) => [styles.button, pressed && styles.pressed]}
            >
              <Text kind="title" {...(place === buttons.length - 1 ? main : lesser)}>
                {answer}
              </Text>
            </Pressable>
          </Fragment>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    width: '80%',
    maxWidth: 400,
    maxHeight: '80%',
    borderRadius: radius.lg,
    overflow: 'hidden',
    backgroundColor: AppColor.ColorW,
    boxShadow: '0 6px 24px rgba(0,0,0,.12)',
  },
  title: { paddingTop: edge.inside, paddingHorizontal: edge.inside, textAlign: 'center' },
  content: { flexShrink: 1, padding: edge.inside },
  buttons: {
    flexDirection: 'row',
    alignItems: 'center',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: AppColor.LightGrey,
  },
  button: { flex: 1, minHeight: finger, alignItems: 'center', justifyContent: 'center' },
  pressed: { backgroundColor: AppColor.MainGrey },
  divider: { width: StyleSheet.hairlineWidth, height: 18, backgroundColor: AppColor.LightGrey },
});
