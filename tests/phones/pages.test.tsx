import { act } from '@testing-library/react-native';
import { ScreenRegistry } from '@/app/registry';
import { billPages, loadDocument } from '@/documents/catalogue';
import { navigationRef, openStackPage, type PageKey, type PageParams } from '@/services/navigation';
import type { BillRecord } from '@/services/rows';
import type { Role } from '@/services/state/login';
import { closeApp, openApp, settled, shownText } from './app';

/** A page that fails names itself, with what the console has told. */
const failed: string[] = [];
let told: string[] = [];
console.error = (...parts: unknown[]) => {
  const text = parts.map(String).join(' ');
  if (!text.includes('not wrapped in act')) told.push(text.slice(0, 900));
};

async function visit(name: string, open: () => void) {
  told = [];
  await act(async () => open());
  await settled();
  if (shownText().includes('这个页面出问题了')) told.push('The error page');
  if (told.length) failed.push(`${name}: ${told[0]}`);
}

beforeEach(() => void (failed.length = 0));
afterEach(closeApp);

/** The newest document of each type, by the type's page. */
async function documents() {
  const found = await Promise.all(
    billPages.map(async (BillPage) => {
      const { list, requests } = await loadDocument(BillPage);
      const { rows = [] } = (await requests.list({}, 1)) as { rows?: BillRecord[] };
      return [list.page, { BillID: rows[0]?.BillID }] as const;
    }),
  );
  return new Map<PageKey, PageParams>(found);
}

test('every page opens', async () => {
  await openApp('admin');
  const params = await documents();
  for (const { page } of ScreenRegistry) {
    await visit(page, () => openStackPage({ name: page, params: params.get(page) }));
    if (navigationRef.canGoBack()) await act(async () => navigationRef.goBack());
  }
  expect(failed).toEqual([]);
}, 600_000);

const roles: Role[] = ['admin', 'bus', 'pur', 'houqin', 'finance', 'puradmin', 'busadmin'];

test.each(roles)(
  'the tabs of %s open',
  async (role) => {
    await openApp(role);
    for (const screen of ['Home_index', 'Workbench', 'chuhuodan', 'tongji', 'MeHome']) {
      await visit(screen, () =>
        navigationRef.dispatch({ type: 'NAVIGATE', payload: { name: 'TabRoutes', params: { screen } } }),
      );
    }
    expect(failed).toEqual([]);
  },
  300_000,
);
