import type { LinkingOptions, NavigationState, PartialState } from '@react-navigation/native';
import { tabMemory } from '@/platform/tabMemory';
import { heldPage, holdPages, isInside, navigationRef, type StackPage } from '@/services/navigation';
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

const isSimple = (value: unknown) => ['string', 'number', 'boolean'].includes(typeof value);

/** Records and callbacks among the parameters live in memory only. */
export function addressOf({ name, params = {} }: { name: string; params?: object }, tab?: string): string {
  if (name === 'TabRoutes') return `/${tab ?? (params as { screen?: string }).screen ?? tabs[0]}`;
  const query = new URLSearchParams(
    Object.entries(params)
      .filter(([, value]) => isSimple(value))
      .map(([key, value]) => [key, String(value)]),
  ).toString();
  return `/${name}${query && `?${query}`}`;
}

const focused = ({ routes, index = routes.length - 1 }: State) => routes[index];
type Route = ReturnType<typeof focused>;
const addressOfRoute = (route: Route) => addressOf(route, route.state && focused(route.state).name);

/** Remembers the way to the page in front, but for pages that are nothing without what they hold in memory. */
export function keepStack(): void {
  const routes: Route[] = (isInside() && navigationRef.getRootState()?.routes) || [];
  const kept = routes.filter(
    ({ name, params = {} }, place) =>
      place === routes.length - 1 ||
      name === home.name ||
      Object.values(params).every((value) => value === undefined || isSimple(value)),
  );
  tabMemory.write(kept.map(addressOfRoute));
}

/** The page of an address on those that lay beneath it before a reload. */
function stackAt(address: string): StackPage[] {
  const kept = tabMemory.read();
  const beneath = kept.slice(0, Math.max(0, kept.lastIndexOf(address))).map(pageAt);
  const page = pageAt(address);
  if (page.name === home.name) return [page];
  return [...(beneath.length ? beneath : [home]), page];
}

/** In a browser every page has an address. Without a session the login comes first and the page after it. */
export const linking: LinkingOptions<ReactNavigation.RootParamList> = {
  prefixes: [],
  getStateFromPath(address) {
    const routes = stackAt(address);
    if (isInside()) return { routes };
    if (routes[0] !== home || routes.length > 1) holdPages(routes);
    return { routes: [{ name: 'Login' }] };
  },
  getPathFromState(state) {
    const route = focused(state as State);
    const held = route.name === 'Login' && heldPage();
    return held ? addressOf(held) : addressOfRoute(route);
  },
};
