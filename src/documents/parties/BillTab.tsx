/*
 * Draws a row of buttons from the entries it is given, each an icon above its name. It holds no
 * state: a press goes straight to the entry's own `onPress`.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '@/components/ui/Icon';
import { usePageInsets } from '@/components/ui/pageInsets';
import { Text } from '@/components/ui/Text';
import { AppColor, space } from '@/components/ui/theme';

interface BottomBarEntry {
  /**
   * Serves as label and as React key, so it must be unique within one bar.
   */
  name: string;
  icon: IconName;
  onPress: () => void;
}

/** Buttons pinned to the foot of a customer's or supplier's page. */
export function BillTab({ tab }: { tab: readonly BottomBarEntry[] }) {
  // Applied as padding inside the bar, so the background reaches the lower edge while the buttons
  // stay above the inset.
  const { bottom } = usePageInsets();
  return (
    <View style={[styles.bar, { paddingBottom: bottom }]}>
      {tab.map(({ name, icon, onPress }) => (
        <Pressable
          key={name}
          accessibilityRole="button"
          onPress={onPress}
          style={({ pressed }) => [styles.entry, pressed && styles.pressed]}
        >
          <Icon name={icon} color={AppColor.ColorGrey} />
          <Text kind="note">{name}</Text>
        </Pressable>
      ))}
    </View>
  );
}

/**
 * `flex: 1` shares the width equally: four entries get a quarter each.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    minHeight: 80,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: AppColor.borderColor,
    backgroundColor: AppColor.ColorW,
  },
  entry: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.xs,
    paddingVertical: space.sm,
  },
  pressed: { opacity: 0.6 },
});
