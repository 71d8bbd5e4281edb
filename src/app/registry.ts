import { CusScreen } from '@/pages/customers/routes';
import { ApplyScreen, FinanceScreen } from '@/pages/finance/routes';
import { KPIScreen } from '@/pages/kpi/routes';
import { HouQinScreen } from '@/pages/logistics/routes';
import { OAScreen } from '@/pages/OA/routes';
import { OtherScreen } from '@/pages/otherPages';
import { FactoryScreen } from '@/pages/processing/routes';
import { BuyScreen } from '@/pages/purchasing/routes';
import { ShopScreen } from '@/pages/sales/routes';
import { CountScreen } from '@/pages/statistics/routes';
import { CommonScreen } from '@/pages/stock/routes';
import { SupScreen } from '@/pages/suppliers/routes';

/** Every page of the root stack beside the tabs and the login. */
export const ScreenRegistry = [
  ...BuyScreen,
  ...FinanceScreen,
  ...HouQinScreen,
  ...FactoryScreen,
  ...OAScreen,
  ...ShopScreen,
  ...OtherScreen,
  ...CommonScreen,
  ...CountScreen,
  ...KPIScreen,
  ...CusScreen,
  ...SupScreen,
  ...ApplyScreen,
];

type Row = (typeof ScreenRegistry)[number];

/** What the navigator takes as its type: a library may not index the interface below. */
export type RootStack = { TabRoutes: { screen?: string } | undefined; Login: undefined } & {
  [Key in Row['page']]: Extract<Row, { page: Key }> extends { takes?: [infer Params] } ? Params : never;
};

declare global {
  namespace ReactNavigation {
    // eslint-disable-next-line @typescript-eslint/no-empty-object-type -- the library reads the keys from here
    interface RootParamList extends RootStack {}
  }
}
