import { useMemo } from 'react';
import { View } from 'react-native';
import { ChartBlock } from '@/components/figures/ChartBlock';
import { FigurePage } from '@/components/figures/FigurePage';
import { SingleLineProgress } from '@/components/figures/LineProgress';
import { askForRows, useFigures } from '@/components/figures/useFigures';
import { Card } from '@/components/ui/Card';
import { LoadingPlaceholder } from '@/components/ui/LoadingPlaceholder';
import { BlockTitle } from '@/components/ui/Titles';
import { space } from '@/components/ui/theme';
import { ApiNext } from '@/services/endpoints';
import { useUser } from '@/services/state';
import { ShipmentTiles } from './boards/ShipmentTiles';
import { salesByDay, salespeople } from './cube/charts';
import { oldAndNew, samplesAndOrders, TwoCategories } from './cube/TwoCategories';

/** The company's sales from all sides. */
export default function MoFang() {
  const { role, app_channel } = useUser();
  const days = useMemo(() => salesByDay(role), [role]);
  return (
    <FigurePage key={app_channel}>
      <Card>
        <BlockTitle title="魔方数据" />
        <ShipmentTiles />
      </Card>
      <Card style={week}>
        <ChartBlock {...days} request={loadDays} />
      </Card>
      <TwoCategories {...oldAndNew} />
      <TwoCategories {...samplesAndOrders} />
      <Card>
        <BlockTitle title="业务员排行榜" />
        <ChartBlock {...salespeople} request={loadPeople} />
      </Card>
      <Customers />
    </FigurePage>
  );
}

const GetHomeMoFangDay = (action: string) => () => askForRows(ApiNext.MoFangHome + action, { quiet: true });
const loadDays = GetHomeMoFangDay('Days');
const loadPeople = GetHomeMoFangDay('OwnerID');

async function loadCustomers() {
  const rows = await GetHomeMoFangDay('Company')();
  return rows.map(({ CompanyName, RMBAmount }) => ({ name: CompanyName, amount: Number(RMBAmount) || 0 }));
}

/** All customers by what they have bought. */
function Customers() {
  const { content, failed, reload } = useFigures(loadCustomers);
  return (
    <Card>
      <BlockTitle title="客户成交分析" />
      {content?.length ? (
        <SingleLineProgress data={content} />
      ) : (
        <View style={place}>
          <LoadingPlaceholder isEmpty={!!content} onRetry={failed ? () => void reload() : undefined} />
        </View>
      )}
    </Card>
  );
}

const place = { height: 200 };
/** Seven days need all the room there is. */
const week = { paddingHorizontal: space.xs };
