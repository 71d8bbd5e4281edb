import type { ReactNode } from 'react';
import { Animated, Pressable, StyleSheet, Text, View } from 'react-native';
import { fontFamily } from './font';
import type { SidewaysOffset } from './sideways';

export interface CellColumn {
  title: string;
  width: number;
  align: 'flex-start' | 'center' | 'flex-end';
}

export interface CellsProps {
  columns: CellColumn[];
  /** A text stands in its cell as it is, in the table's own type. */
  contents: ReactNode[];
  minHeight: number;
  /** Room above and below. */
  inset: number;
  color?: string;
  /** Given, the cells keep their place at the left while those beside them scroll under them. */
  frozenAt?: SidewaysOffset;
  /** The cells are the titles themselves: quieter, and one line each. */
  titles?: boolean;
}

export interface CellRowProps {
  color?: string;
  /** Colour of the line below. */
  line: string;
  /** Takes a press on the cells that scroll. Those that are frozen answer for themselves. */
  onPress?: () => void;
  frozen: ReactNode;
  children: ReactNode;
}

export function CellRow({ color, line, onPress, frozen, children }: CellRowProps) {
  return (
    <View style={[styles.row, { backgroundColor: color, borderBottomColor: line }]}>
      {frozen}
      {onPress ? (
        <Pressable onPress={onPress} style={styles.press}>
          {children}
        </Pressable>
      ) : (
        children
      )}
    </View>
  );
}

const textAlign = { 'flex-start': 'left', center: 'center', 'flex-end': 'right' } as const;

/** Some cells of a row, as light as the platform allows: a table mounts thousands. */
export function Cells({ columns, contents, minHeight, inset, color, frozenAt, titles }: CellsProps) {
  const cells = (
    <View style={[styles.cells, { minHeight, paddingVertical: inset, backgroundColor: color }]}>
      {columns.map(({ title, width, align }, column) => {
        const content = contents[column];
        return typeof content === 'string' ? (
          <Text
            key={column}
            allowFontScaling={false}
            // Phones know no tables: each value is read with its title.
            accessibilityLabel={titles ? undefined : content && `${title} ${content}`}
            numberOfLines={titles ? 1 : undefined}
            style={[styles.cell, styles.text, titles && styles.title, { width, textAlign: textAlign[align] }]}
          >
            {content}
          </Text>
        ) : (
          <View key={column} style={[styles.cell, { width, alignItems: align }]}>
            {content}
          </View>
        );
      })}
    </View>
  );
  if (!frozenAt) return cells;
  return (
    <Animated.View style={[styles.frozen, { transform: [{ translateX: frozenAt }] }]}>{cells}</Animated.View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', borderBottomWidth: StyleSheet.hairlineWidth },
  press: { flexGrow: 1, flexDirection: 'row' },
  cells: { flexGrow: 1, flexDirection: 'row', alignItems: 'center' },
  cell: { paddingLeft: 10 },
  text: { fontFamily, fontSize: 14, fontVariant: ['tabular-nums'], color: '#000' },
  title: { fontSize: 13, color: '#737373' },
  frozen: { zIndex: 1, backgroundColor: '#fff' },
});
