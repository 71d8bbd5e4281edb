import { FilteredList } from '@/components/list/FilteredList';
import { useTitle } from '@/components/pageHeader';
import { usePageParams } from '@/services/navigation';
import { PeriodView } from './PeriodView';
import { ShippedStock } from './ShippedStock';
import { StockWarnings } from './StockWarnings';
import { anyDates, views, type AnalysisView } from './views';

const lists = {
  StoreTurnoverRate: { title: '库存预警', List: StockWarnings },
  InventoryCheckForShipment: { title: '出货库存盘点', List: ShippedStock },
};

type Analysis = keyof typeof views | keyof typeof lists;

/** None stands for part numbers. */
export type AnalysisParams = { type?: Analysis } | undefined;

const analyses = { ...views, ...lists };

export default function AnalyseDetail() {
  const { type, screen } = usePageParams<{ type: Analysis; screen: string }>();
  const name = type && Object.hasOwn(analyses, type) ? type : 'TypeCount';
  const analysis = analyses[name];
  useTitle(analysis.title);
  if ('List' in analysis) return <analysis.List />;
  return screen ? (
    <Filtered name={name} view={analysis} />
  ) : (
    <PeriodView key={name} name={name} view={analysis} />
  );
}

interface FilteredProps {
  name: string;
  view: AnalysisView;
}

/** No button opens the drawers of these views: "screen=AnalyseDetailBottomDrawer&initial=false" in the address does. */
const Filtered = ({ name, view }: FilteredProps) => (
  <FilteredList
    name="统计详情"
    drawerName="AnalyseDetailBottomDrawer"
    filter={null}
    {...(view.filter ?? anyDates)}
  >
    {(params, filtered) => (
      <PeriodView name={name} view={view} criteria={filtered && view.filter ? params : undefined} />
    )}
  </FilteredList>
);
