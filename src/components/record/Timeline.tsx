/*
 * Draws entries as rows with a dot at the left and title, date and content at the right. Every row
 * but the last also has a line under its dot, so three entries give two lines. The rows come back
 * as a bare array, so the parent lays them out one under the other.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '../ui/Text';
import { AppColor, space } from '../ui/theme';

interface TimelineProps {
  /**
   * Content given as a string is wrapped in `Text`, since React Native takes no bare text inside a
   * `View`.
   */
  entries: readonly { title: ReactNode; date?: string; content?: ReactNode }[];
  /** Of the dots and of the titles. */
  color: string;
  /**
   * Without it the titles keep the colour of `Text`; `color` reaches the dots alone.
   */
  titleColor?: string;
}

/** What has happened or is to happen, one under the other. */
export const Timeline = ({ entries, color, titleColor }: TimelineProps) =>
  entries.map(({ title, date, content }, index) => (
    <View key={index} style={styles.entry}>
      <View style={styles.marker}>
        <View style={[styles.dot, { backgroundColor: color }]} />
        {index < entries.length - 1 && <View style={styles.line} />}
      </View>
      <View style={styles.texts}>
        <View style={styles.head}>
          <Text style={titleColor !== undefined && { color: titleColor }}>{title}</Text>
          {date && <Text kind="note">{date}</Text>}
        </View>
        {typeof content === 'string' ? <Text>{content}</Text> : content}
      </View>
    </View>
  ));

/**
 * The line fills the height that the texts leave under the dot. Its bottom margin of -6 carries it
 * over the next dot's top margin of 6, so the two change together.
 */
const styles = StyleSheet.create({
  entry: { flexDirection: 'row', gap: space.sm },
  marker: { alignItems: 'center', width: 8 },
  dot: { width: 8, height: 8, marginTop: 6, borderRadius: 4 },
  line: { flex: 1, width: 1, marginBottom: -6, backgroundColor: AppColor.LightGrey },
  texts: { flex: 1, gap: space.xs, paddingBottom: space.lg },
  head: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
});
