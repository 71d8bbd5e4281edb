import { useCallback, useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { BillListNewRoot } from '@/components/list/cards/BillListNewRoot';
import type { Row } from '@/components/list/cards/card';
import { SearchTextContext } from '@/components/list/cards/parts';
import { TabList, type CardProps } from '@/components/list/TabList';
import { usePages } from '@/components/list/usePages';
import { WordButton } from '@/components/ui/Press';
import { hold } from '@/platform/held';
import type { SearchCategory } from './categories';
import { opener } from './openRow';

/** Everything that the text is found in, in one category. */
export function CategoryList({ category, text }: { category: SearchCategory; text: string }) {
  const { list, openAll } = category;
  const load = useMemo(() => list.load(text), [list, text]);
  const pages = usePages(load, { changes: category.changes ?? [] });
  const marked = useMemo(() => hold(list.marked ? text : ''), [list, text]);
  const Card = useCallback(
    ({ row, layout }: CardProps<Row>) => (
      <BillListNewRoot {...{ row, layout }} onPress={opener(category, row)} />
    ),
    [category],
  );
  return (
    <SearchTextContext value={marked}>
      <TabList
        pages={pages}
        card={Card}
        layout={list.card}
        ListHeaderComponent={
          openAll && (
            <WordButton
              title="查看此栏目"
              icon="ion/chevron-forward"
              tone="quiet"
              onPress={() => openAll(text)}
              style={styles.all}
            />
          )
        }
      />
    </SearchTextContext>
  );
}

const styles = StyleSheet.create({ all: { alignSelf: 'flex-end', marginBottom: -10 } });
