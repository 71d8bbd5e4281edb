import { useCallback, useMemo, useRef, useState } from 'react';
import { FigurePage } from '@/components/figures/FigurePage';
import type { FigureRow } from '@/components/figures/figureRows';
import { SummaryPanel, type SummaryTile } from '@/components/figures/SummaryPanel';
import type { Criteria } from '@/components/list/criteria';
import { useRequest } from '@/components/useRequest';
import { formatAmount, thousands } from '@/services/format';
import { EMPTY_DATE_RANGE, hasDateRange } from './dateRange';
import { DateRangeFilterModal } from './DateRangeFilterModal';
import { askForData, periods, useSavedTab, type Asked } from './periods';
import { PeriodTabs } from './PeriodTabs';
import { RankingCards } from './RankingCards';
import type { AnalysisView, Tile } from './views';

interface PeriodViewProps {
  /** Under which the phone keeps its tab. */
  name: string;
  view: AnalysisView;
  criteria?: Criteria;
}

/** Behind the titles of today, this week and this month. */
const ownDays = 3;

/** The totals of a period over its rankings. */
export function PeriodView({ name, view, criteria }: PeriodViewProps) {
  const { tabs, takesDates } = view;
  const [pressed, press] = useSavedTab(name);
  const [range, setRange] = useState(EMPTY_DATE_RANGE);
  const [isChoosing, setIsChoosing] = useState(false);
  const scroller = useRef<{ toTop: () => void }>(null);
  const asked = useMemo((): Asked | undefined => {
    if (!pressed) return undefined;
    if (!hasDateRange(range)) return { ...tabs[pressed.tab], title: pressed.tab, criteria };
    // The server narrows the month's action down to these days.
    return { ...periods[2], title: ownDays, dates: { StartDate: range.startDate, EndDate: range.endDate } };
  }, [tabs, pressed, range, criteria]);
  if (!pressed || !asked) return null;

  const bar = (
    <PeriodTabs
      tabs={tabs}
      tab={pressed.tab}
      onPress={(tab) => {
        setRange(EMPTY_DATE_RANGE);
        press(tab);
      }}
      range={range}
      onDates={takesDates && (() => setIsChoosing(true))}
    />
  );
  return (
    <>
      <FigurePage ref={scroller}>
        <Totals view={view} asked={asked} />
        {view.rankings.map((ranking, place) => (
          <RankingCards
            key={ranking.path}
            ranking={ranking}
            asked={asked}
            bar={place === 0 && bar}
            onTurn={() => scroller.current?.toTop()}
          />
        ))}
      </FigurePage>
      {isChoosing && (
        <DateRangeFilterModal value={range} onApply={setRange} onClose={() => setIsChoosing(false)} />
      )}
    </>
  );
}

function Totals({
  view: { title, heading = title, totals, tiles },
  asked,
}: {
  view: AnalysisView;
  asked: Asked;
}) {
  const request = useCallback(() => askForData(totals, asked), [totals, asked]);
  const { content, waiting, retry } = useRequest(request);
  // Those of the period before would stand under the name of this one.
  const figures = (!waiting && content) || {};
  return (
    <SummaryPanel
      title={heading}
      tiles={tiles.map((tile) => read(tile, asked.title, figures))}
      retry={retry}
    />
  );
}

function read({ titles, key }: Tile, place: number, figures: FigureRow): SummaryTile {
  const title = titles[place] ?? titles[0];
  const figure = figures[key] as string | number | undefined;
  if (key.endsWith('_Change') && figure !== undefined) {
    const change = Number(figure) || 0;
    return { title, count: `${change}%`, trend: change < 0 ? 'down' : 'up' };
  }
  // Pieces, documents and partners are counted.
  const isCount = title.includes('数');
  return { title, count: (isCount && thousands(figure)) || formatAmount(figure) };
}
