import { useCallback, useEffect, useState } from 'react';
import type { FigureRow } from '@/components/figures/figureRows';
import type { Criteria } from '@/components/list/criteria';
import { getParams } from '@/components/list/listRequest';
import { ask } from '@/services/ask';
import { savedRecord, saveRecord } from '@/services/savedRecords';

/** What the tabs of a view choose between. */
export interface Choice {
  label: string;
  /** Ends the address of every request. */
  suffix: string;
}

export const periods: readonly Choice[] = [
  { label: '今日', suffix: '' },
  { label: '本周', suffix: '_Week' },
  { label: '本月', suffix: '_Month' },
];

/** How long something has lain in the stock. */
export const daysInStock: readonly Choice[] = [30, 60, 90].map((days) => ({
  label: `${days}天`,
  suffix: `&JiYaDays=${days}`,
}));

/** What the figures of a view are about. Another one, even an equal one, has them read anew. */
export interface Asked extends Choice {
  /** Which of its titles a tile has. */
  title: number;
  dates?: { StartDate: string; EndDate: string };
  /** What the view's drawer narrows them down to. */
  criteria?: Criteria;
}

/** Reads the figures of an area, whose place says that it is waiting; `page` is one of a ranking that comes page by page. */
export const askForData = (path: string, { suffix, dates, criteria }: Asked, page?: number) =>
  ask<FigureRow>(`data/${path}${page ? `&pageindex=${page}` : ''}${suffix}`, {
    body: criteria ? getParams(criteria) : dates,
    quiet: true,
  });

const last = 2;

/** The tab that was pressed, in a record of its own: pressing it again counts. The phone keeps it for the next opening. */
export function useSavedTab(name: string) {
  const [pressed, setPressed] = useState<{ tab: number }>();
  useEffect(() => {
    let wanted = true;
    void savedRecord(name).then(({ tabPress }) => {
      const tab = [0, 1].includes(tabPress as number) ? (tabPress as number) : last;
      if (wanted) setPressed((now) => now ?? { tab });
    });
    return () => {
      wanted = false;
    };
  }, [name]);

  const press = useCallback(
    (tab: number) => {
      setPressed({ tab });
      saveRecord(name, ({ dateRange: _, ...saved }) => ({ ...saved, tabPress: tab }));
    },
    [name],
  );
  return [pressed, press] as const;
}
