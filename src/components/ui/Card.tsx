/*
 * Draws white rounded boxes: one pads whatever it holds, the other lays its children out as rows
 * with dividers. Null and false children are dropped before the rows are counted, so a row left
 * out by a condition leaves no stray line.
 */
import { Children, Fragment, isValidElement, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { LongColumn } from '../list/LongColumn';
import { Divider } from './Divider';
import { AppColor, edge, radius } from './theme';

interface CardProps {
  children: ReactNode;
  /**
   * Comes last in the list of styles, so it overrides the box's own.
   */
  style?: StyleProp<ViewStyle>;
}

/** A white box on the grey page. */
export const Card = ({ children, style }: CardProps) => (
  <View style={[styles.card, styles.padded, style]}>{children}</View>
);

/** A card whose children are rows, with a line between each two of them. */
export const ListMenu = ({ children, style }: CardProps) => (
  <View style={[styles.card, style]}>
    <LongColumn
      rows={Children.toArray(children).map((row, place) => (
        <Fragment key={isValidElement(row) ? row.key : place}>
          {place > 0 && <Divider />}
          {row}
        </Fragment>
      ))}
    />
  </View>
);

/**
 * Only `padded` gives room above and below; rows in a `ListMenu` bring their own.
 */
const styles = StyleSheet.create({
  card: {
    marginTop: edge.card,
    marginHorizontal: edge.card,
    paddingHorizontal: edge.inside,
    borderRadius: radius.lg,
    overflow: 'hidden',
    backgroundColor: AppColor.ColorW,
  },
  padded: { paddingVertical: edge.inside },
});
