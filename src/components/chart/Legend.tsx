import { Pressable, StyleSheet, View } from 'react-native';
import { Text } from '@/components/ui/Text';
import { widthOf } from '@/components/ui/textWidth';
import { AppColor, finger, fontSizeMap, radius, space } from '@/components/ui/theme';
import type { LegendEntry } from './drawing';

interface LegendProps {
  entries: readonly LegendEntry[];
  hidden: readonly string[];
  onChange: (hidden: string[]) => void;
  /** While a finger rests on the chart: the series' figures there. */
  figures?: Readonly<Record<string, string>>;
}

/** The chart's series. A tap hides one and shows it again; the last one stays. */
export function Legend({ entries, hidden, onChange, figures }: LegendProps) {
  const toggle = (name: string) => {
    const next = hidden.includes(name) ? hidden.filter((other) => other !== name) : [...hidden, name];
    if (entries.some((entry) => !next.includes(entry.name))) onChange(next);
  };
  return (
    <View style={styles.legend}>
      {entries.map(({ name, color }) => {
        const isShown = !hidden.includes(name);
        return (
          <Pressable
            key={name}
            role="checkbox"
            aria-checked={isShown}
            aria-label={name}
            onPress={() => toggle(name)}
            style={[styles.entry, { minWidth: dot + space.sm + widthOf(name, fontSizeMap.xs) }]}
          >
            <View style={[styles.dot, { backgroundColor: isShown ? color : AppColor.placeholderGrey }]} />
            <View style={styles.texts}>
              <Text kind="note" numberOfLines={1} style={!isShown && styles.hidden}>
                {name}
              </Text>
              {figures?.[name] !== undefined && (
                <Text kind="note" tone="plain" strong numberOfLines={1}>
                  {figures[name]}
                </Text>
              )}
            </View>
          </Pressable>
        );
      })}
    </View>
  );
}

const dot = 8;

const styles = StyleSheet.create({
  legend: { flexDirection: 'row', flexWrap: 'wrap' },
  entry: {
    // As wide with figures as without: the chart below keeps its size.
    flexGrow: 1,
    flexBasis: '25%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.xs,
    minHeight: finger,
  },
  dot: { width: dot, height: dot, borderRadius: radius.pill },
  texts: { flexShrink: 1 },
  hidden: { textDecorationLine: 'line-through' },
});
