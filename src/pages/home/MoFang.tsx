import { useMemo } from 'react';
import { View } from 'react-native';
import { ChartBlock } from '@/components/figures/ChartBlock';
import { FigurePage } from '@/components/figures/FigurePage';
import { askForRows } from '@/components/figures/figureRows';
import { SingleLineProgress } from '@/components/figures/LineProgress';
import { Card } from '@/components/ui/Card';
import { LoadingPlaceholder } from '@/components/ui/LoadingPlaceholder';
import { BlockTitle } from '@/components/ui/Titles';
import { space } from '@/components/ui/theme';
import { useRequest } from '@/components/useRequest';
import { ask } from '@/services/ask';
import { ApiNext } from '@/services/endpoints';
import { numberOf } from '@/services/format';
import { belongsTo, financeRole, traders } from '@/services/roleGroups';
import { rowsOf } from '@/services/rows';
import { useUser } from '@/services/state';
import { ShipmentTiles } from './boards/ShipmentTiles';
import { salesByDay, salespeople } from './cube/charts';
import { HouQinAnalysis } from './cube/HouQinAnalysis';
import { oldAndNew, samplesAndOrders, TwoCategories } from './cube/TwoCategories';

/** The company's sales from all sides, as far as they matter to the user's role. */
export default function MoFang() {
  const { role, app_channel } = useUser();
  return (
    <FigurePage key={app_channel}>
      {cards.map(({ Card: Shown, roles }, place) => belongsTo(roles, role) && <Shown key={place} />)}
    </FigurePage>
  );
}

const GetHomeMoFangDay = (action: string) => () => askForRows(ApiNext.MoFangHome + action);
const loadDays = GetHomeMoFangDay('Days');
const loadPeople = GetHomeMoFangDay('OwnerID');

/** Where nobody has bought anything, the answer has no rows. */
async function loadCustomers() {
  const rows = rowsOf(await ask(`${ApiNext.MoFangHome}Company`));
  return rows.map(({ CompanyName, RMBAmount }) => ({ name: CompanyName, amount: numberOf(RMBAmount) }));
}

const Shipments = () => (
  <Card>
    <BlockTitle title="魔方数据" />
    <ShipmentTiles />
  </Card>
);

function Days() {
  const { role } = useUser();
  const days = useMemo(() => salesByDay(role), [role]);
  return (
    <Card style={week}>
      <ChartBlock {...days} request={loadDays} />
    </Card>
  );
}

const People = () => (
  <Card>
    <BlockTitle title={belongsTo(financeRole, useUser().role) ? '业务员排行榜' : '型号排行榜'} />
    <ChartBlock {...salespeople} request={loadPeople} />
  </Card>
);

/** All customers by what they have bought. */
function Customers() {
  const { content, retry } = useRequest(loadCustomers);
  return (
    <Card>
      <BlockTitle title={useUser().role === 'pur' ? '供应商分析' : '客户成交分析'} />
      {content?.length ? (
        <SingleLineProgress data={content} />
      ) : (
        <View style={place}>
          <LoadingPlaceholder isEmpty={!!content} onRetry={retry} />
        </View>
      )}
    </Card>
  );
}

const cards = [
  { Card: Shipments, roles: [...traders, 'houqin'] },
  { Card: Days, roles: [...traders, 'houqin'] },
  { Card: () => <TwoCategories {...oldAndNew} />, roles: traders },
  { Card: () => <TwoCategories {...samplesAndOrders} />, roles: traders },
  { Card: People, roles: traders },
  { Card: Customers, roles: traders },
  { Card: HouQinAnalysis, roles: ['houqin'] },
];

const place = { height: 200 };
/** Seven days need all the room there is. */
const week = { paddingHorizontal: space.xs };
