import type { ComponentType, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppColor } from '../ui/theme';
import type { CardLayout } from './cards/card';
import { Pager } from './Pager';
import { TabList, type CardProps } from './TabList';
import { TabStrip, type TabPosition } from './TabStrip';
import type { ListPages } from './usePages';

/** One list of the frame. */
export interface ListTab<Row> {
  title: string;
  pages: ListPages<Row>;
  /** Draws a row. */
  card: ComponentType<CardProps<Row>>;
  layout?: CardLayout;
}

interface BillListFrameProps<Rows extends readonly unknown[]> {
  position: TabPosition;
  tabs: readonly [...{ [Place in keyof Rows]: ListTab<Rows[Place]> }];
  /** A tap on a title shows the list's first page, and not the one that it stands on. */
  tapShowsFirst?: boolean;
  /** Beside the titles. */
  left?: ReactNode;
  right?: ReactNode;
  /** Between the titles and the lists. */
  below?: ReactNode;
  /** A bar below the lists. */
  totals?: ReactNode;
}

/** Paged lists side by side. A tap on a title loads its list again; a swipe loads nothing. */
export function BillListFrame<Rows extends readonly unknown[]>({
  position,
  tabs,
  tapShowsFirst = false,
  left,
  right,
  below,
  totals,
}: BillListFrameProps<Rows>) {
  const lists = tabs as readonly ListTab<unknown>[];
  const press = (index: number) => {
    const { reload, showFirst } = lists[index].pages;
    if (tapShowsFirst) showFirst();
    else void reload();
  };
  return (
    <View style={styles.frame}>
      <TabStrip
        position={position}
        titles={lists.map(({ title }) => title)}
        onPress={press}
        left={left}
        right={right}
      />
      {below}
      <Pager position={position}>
        {lists.map(({ title, ...list }) => (
          <TabList key={title} {...list} />
        ))}
      </Pager>
      {totals}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, backgroundColor: AppColor.MainGrey },
});
