import { useEffect, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TabStrip, useTabPosition } from '@/components/list/TabStrip';
import { EmptyState } from '@/components/ui/EmptyState';
import { AppColor } from '@/components/ui/theme';
import { useRead } from '@/platform/held';
import { belongsTo } from '@/services/roleGroups';
import { useUser } from '@/services/state';
import { categories, type SearchCategory } from './categories';
import { CategoryList } from './CategoryList';
import { Overview } from './Overview';

/** What has been found in each category that the user sees. It follows the typing. */
export function SearchResults({ text: typed }: { text: string }) {
  const { role } = useUser();
  const mine = useMemo(() => categories.filter(({ roles }) => belongsTo(roles, role)), [role]);
  const text = useSettled(typed.trim());
  const [attempt, setAttempt] = useState(0);
  const { counts, failed } = useCounts(mine, text, attempt);
  const position = useTabPosition();
  const inFront = useRead(position);
  if (!mine.length) return <EmptyState text="无权限。" />;

  const category = mine[inFront - 1];
  /** Nothing has been found, but not everything has been looked through. */
  const incomplete = failed > 0 && mine.every(({ name }) => name in counts && !counts[name]);
  return (
    <View style={styles.results}>
      <TabStrip
        position={position}
        titles={['综合', ...mine.map(({ name }) => name)]}
        counts={[undefined, ...mine.map(({ name }) => counts[name])]}
      />
      {category ? (
        <CategoryList key={category.name} {...{ category, text }} />
      ) : incomplete ? (
        <EmptyState onPress={() => setAttempt(attempt + 1)} />
      ) : (
        <Overview
          {...{ text, counts }}
          categories={mine}
          onSelect={(wanted) => position.set(mine.indexOf(wanted) + 1)}
        />
      )}
    </View>
  );
}

/** The text once nobody has typed for a moment: every letter would start a dozen requests. */
function useSettled(text: string): string {
  const [settled, setSettled] = useState(text);
  useEffect(() => {
    const timer = setTimeout(() => setSettled(text), 300);
    return () => clearTimeout(timer);
  }, [text]);
  return settled;
}

/** Hits by the categories' names, as far as the server has counted them. */
export type SearchCounts = Readonly<Record<string, number | undefined>>;

interface Counted {
  counts: SearchCounts;
  /** How many categories haven't answered. */
  failed: number;
}

const uncounted: Counted = { counts: {}, failed: 0 };

function useCounts(mine: readonly SearchCategory[], text: string, attempt: number): Counted {
  const asked = `${attempt} ${text}`;
  const [counted, setCounted] = useState({ asked, ...uncounted });
  useEffect(() => {
    let wanted = true;
    const take = (change: (now: Counted) => Partial<Counted>) =>
      wanted &&
      setCounted((now) => {
        const former = now.asked === asked ? now : { asked, ...uncounted };
        return { ...former, ...change(former) };
      });
    for (const { name, search } of mine) {
      search('Count', text).then(
        ({ Count }) => take(({ counts }) => ({ counts: { ...counts, [name]: Number(Count) || 0 } })),
        () =>
          take(({ counts, failed }) => ({ counts: { ...counts, [name]: undefined }, failed: failed + 1 })),
      );
    }
    return () => {
      wanted = false;
    };
  }, [mine, text, asked]);
  return counted.asked === asked ? counted : uncounted;
}

const styles = StyleSheet.create({ results: { flex: 1, backgroundColor: AppColor.MainGrey } });
