import { lazyPage, type LazyPage } from '@/components/lazyPage';
import { documentList } from '@/documents/catalogue';
import type { TabIcons } from '@/components/ui/tabBar';
import type { Role } from '@/services/state/login';

/** A page of the home tab; one without a screen is named in the header, but not open yet. */
export interface HomePage {
  name: string;
  route: 'TabOne' | 'TabTwo' | 'TabThree';
  Screen?: LazyPage;
  /** Pulling the page down makes the dashboards fetch again. */
  pullToRefresh?: boolean;
}

interface CentreTab {
  title: string;
  icons: TabIcons;
  /** Lists stand here without their totals. */
  Screen: LazyPage<{ isNeedStatistics: boolean }>;
}

interface RoleRecord {
  centre: CentreTab;
  /** Whether the statistics tab opens. */
  statistics: boolean;
  home: {
    pages: HomePage[];
    /** The bar that announces the weekly report, above each page. */
    reportBar?: boolean;
    /** The header's blue reaches down behind the page's first card. */
    deepBand?: boolean;
  };
}

const shipments: CentreTab = {
  title: '出货单',
  icons: ['material/file-document', 'material/file-document-outline'],
  Screen: lazyPage(documentList('ChuHuoDan')),
};
const goodsReceipts: CentreTab = {
  title: '入库单',
  icons: shipments.icons,
  Screen: lazyPage(documentList('RuKu')),
};
const deliveries: CentreTab = {
  title: '送货中',
  icons: ['material/shopping', 'material/shopping-outline'],
  Screen: lazyPage(() => import('@/pages/logistics/steps/deliveries')),
};

const dashboard: HomePage = {
  name: '首页',
  route: 'TabOne',
  Screen: lazyPage(() => import('@/pages/home/HomeMain')),
};
const logistics: HomePage = {
  name: '首页',
  route: 'TabOne',
  Screen: lazyPage(() => import('@/pages/home/Houqin')),
};
const cube: HomePage = {
  name: '魔方',
  route: 'TabTwo',
  Screen: lazyPage(() => import('@/pages/home/MoFang')),
};
const boards: HomePage = {
  name: '大盘',
  route: 'TabThree',
  Screen: lazyPage(() => import('@/pages/home/HomeDaPan')),
};

const office = (centre: CentreTab): RoleRecord => ({
  centre,
  statistics: false,
  home: { pages: [dashboard], deepBand: true },
});

const roles: Record<Role, RoleRecord> = {
  admin: {
    centre: shipments,
    statistics: true,
    home: { pages: [{ ...dashboard, pullToRefresh: true }, cube, boards], reportBar: true },
  },
  houqin: {
    centre: deliveries,
    statistics: false,
    home: { pages: [logistics, { name: '看板', route: 'TabTwo' }] },
  },
  bus: office(shipments),
  busadmin: office(shipments),
  finance: office(shipments),
  pur: office(goodsReceipts),
  puradmin: office(goodsReceipts),
};

/** A post that the app doesn't know works as a salesperson does. */
export const roleRecord = (role: string): RoleRecord =>
  Object.hasOwn(roles, role) ? roles[role as Role] : roles.bus;
