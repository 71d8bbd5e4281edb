/*
 * Renders the tab navigator once for each post and presses the statistics and centre tabs. The
 * pages behind the tabs are replaced by bare titles, so a text on the screen tells which page has
 * opened. The login state is set before each render, since the navigator takes its role from the
 * store.
 */
import { NavigationContainer } from '@react-navigation/native';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { titleOnly } from '@/components/routes';
import { AppEvents } from '@/services/events';
import { processWide } from '@/services/processWide';
import { setLoginStatus } from '@/services/session';
import { store } from '@/services/state';
import { Logout } from '@/services/sessionCheck';
import { TabRoutes } from './TabRoutes';

jest.mock('@/services/sessionCheck');
jest.mock('@/services/notices');
jest.mock('../home/Home_index', () => mockPage('home'));
jest.mock('@/documents/sales/shipments', () => mockType('shipment list'));
jest.mock('@/documents/purchasing/goodsReceipts', () => mockType('receipt list'));
jest.mock('@/pages/logistics/steps/deliveries', () => mockPage('delivery list'));
jest.mock('@/pages/statistics/AdminCount', () => mockPage('statistics'));

/**
 * Jest moves the mock calls above the imports and lets their factories refer only to outside names
 * that begin with "mock", so the prefix must stay.
 */
function mockPage(title: string) {
  return { __esModule: true, default: titleOnly(title) };
}

/**
 * A document type's module exports an object with its list under List, not the page itself.
 */
function mockType(list: string) {
  return { __esModule: true, default: { List: titleOnly(list) } };
}

// The first test also translates the navigator's modules.
jest.setTimeout(60_000);

/**
 * Given at the start because the provider draws its children only once it knows the insets, and no
 * native side reports them here.
 */
const phone = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 47, right: 0, bottom: 34, left: 0 },
};
/**
 * Subscribed once for the whole file; clearing the mocks before each test keeps one post's toasts
 * out of the next.
 */
const toast = jest.fn();
AppEvents.addListener('ShowToast', toast);

beforeEach(() => jest.clearAllMocks());

// Columns are the post, the centre tab's title, the list it opens and whether statistics open. The
// last post expects the same tabs as '业务'.
test.each([
  ['经理', '出货单', 'shipment list', true],
  ['业务', '出货单', 'shipment list', false],
  ['业务经理', '出货单', 'shipment list', false],
  ['财务', '出货单', 'shipment list', false],
  ['采购', '入库单', 'receipt list', false],
  ['采购经理', '入库单', 'receipt list', false],
  ['后勤', '送货中', 'delivery list', false],
  ['实习生', '出货单', 'shipment list', false],
])('tabs of the post %s', async (app_role, centre, list, statistics) => {
  setLoginStatus({ app_role, app_userid: app_role });
  processWide.onTabChuHuoDanRestart = jest.fn();
  render(
    <SafeAreaProvider initialMetrics={phone}>
      <Provider store={store}>
        <NavigationContainer>
          <TabRoutes />
        </NavigationContainer>
      </Provider>
    </SafeAreaProvider>,
  );
  await screen.findByText('home');

  fireEvent.press(screen.getByText('统计'));
  if (statistics) await screen.findByText('statistics');
  else expect(toast).toHaveBeenCalledWith({ type: 'error', text: '暂未开放' });
  expect(screen.queryByText('statistics') !== null).toBe(statistics);
  // The session check runs even when the press was refused.
  expect(Logout).toHaveBeenCalledTimes(1);

  fireEvent.press(screen.getByText(centre));
  await screen.findByText(list);
  expect(processWide.onTabChuHuoDanRestart).toHaveBeenCalledTimes(1);
  expect(Logout).toHaveBeenCalledTimes(2);
});
