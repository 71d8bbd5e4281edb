import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { usePageParams } from '@/services/navigation';
import { PeriodView } from './PeriodView';
import { ShippedStock } from './ShippedStock';
import { StockWarnings } from './StockWarnings';
import { views } from './views';

const lists = {
  StoreTurnoverRate: { title: '库存预警', List: StockWarnings },
  InventoryCheckForShipment: { title: '出货库存盘点', List: ShippedStock },
};

type Analysis = keyof typeof views | keyof typeof lists;

/** None stands for part numbers. */
export type AnalysisParams = { type?: Analysis } | undefined;

const analyses = { ...views, ...lists };

export default function AnalyseDetail() {
  const { type } = usePageParams<{ type: Analysis }>();
  const name = type && Object.hasOwn(analyses, type) ? type : 'TypeCount';
  const analysis = analyses[name];
  const navigation = useNavigation();
  useLayoutEffect(() => navigation.setOptions({ title: analysis.title }), [navigation, analysis]);
  return 'List' in analysis ? <analysis.List /> : <PeriodView key={name} name={name} view={analysis} />;
}
