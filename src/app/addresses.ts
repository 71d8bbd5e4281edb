import type { LinkingOptions, NavigationState, PartialState } from '@react-navigation/native';
import { heldPage, isInside, openStackPage, type StackPage } from '@/services/navigation';
import { ScreenRegistry } from './registry';

const tabs = ['Home_index', 'Workbench', 'chuhuodan', 'tongji', 'MeHome'];
const pages = new Set<string>(ScreenRegistry.map(({ page }) => page));

type State = NavigationState | PartialState<NavigationState>;

const home: StackPage = { name: 'TabRoutes' };

/** The page of an address: its route key, with the simple parameters as query. Anything else leads home. */
export function pageAt(address: string): StackPage {
  const { pathname, searchParams } = new URL(address, 'http://app');
  const key = decodeURIComponent(pathname.slice(1));
  if (tabs.includes(key)) return { ...home, params: { screen: key } };
  if (!pages.has(key)) return home;
  const query = [...searchParams].map(([name, text]) => [
    name,
    text === 'true' || (text !== 'false' && text),
  ]);
  return { name: key as StackPage['name'], params: query.length ? Object.fromEntries(query) : undefined };
}

/** Records and callbacks among the parameters live in memory only. */
export function addressOf({ name, params = {} }: { name: string; params?: object }, tab?: string): string {
  if (name === 'TabRoutes') return `/${tab ?? (params as { screen?: string }).screen ?? tabs[0]}`;
  const query = new URLSearchParams(
    Object.entries(params)
      .filter(([, value]) => ['string', 'number', 'boolean'].includes(typeof value))
      .map(([key, value]) => [key, String(value)]),
  ).toString();
  return `/${name}${query && `?${query}`}`;
}

const focused = ({ routes, index = routes.length - 1 }: State) => routes[index];

/** In a browser every page has an address. Without a session the login comes first and the page after it. */
export const linking: LinkingOptions<ReactNavigation.RootParamList> = {
  prefixes: [],
  getStateFromPath(address) {
    const page = pageAt(address);
    if (isInside()) return { routes: page.name === home.name ? [page] : [home, page] };
    if (page !== home) openStackPage(page);
    return { routes: [{ name: 'Login' }] };
  },
  getPathFromState(state) {
    const route = focused(state as State);
    const page = (route.name === 'Login' && heldPage()) || route;
    return addressOf(page, page === route && route.state ? focused(route.state).name : undefined);
  },
};
