import type { LinkingOptions, NavigationState, PartialState } from '@react-navigation/native';
import { tabMemory } from '@/platform/tabMemory';
import {
  belongsToOpener,
  heldPage,
  holdPages,
  isInside,
  navigationRef,
  simpleParams,
  type StackPage,
} from '@/services/navigation';
import { ScreenRegistry } from './registry';

const tabs = ['Home_index', 'Workbench', 'chuhuodan', 'tongji', 'MeHome'];
const pages = new Set<string>(ScreenRegistry.map(({ page }) => page));

type State = NavigationState | PartialState<NavigationState>;

const home: StackPage = { name: 'TabRoutes' };

/** The page of an address: its route key, with the simple parameters as query. Anything else leads home. */
export function pageAt(address: string): StackPage {
  const { pathname, searchParams } = new URL(`http://app${address}`);
  const key = pathname.slice(1);
  if (tabs.includes(key)) return { ...home, params: { screen: key } };
  if (!pages.has(key)) return home;
  const query = [...searchParams].map(([name, text]) => [
    name,
    text === 'true' || (text !== 'false' && text),
  ]);
  return { name: key as StackPage['name'], params: query.length ? Object.fromEntries(query) : undefined };
}

export function addressOf(page: { name: string; params?: object }, tab?: string): string {
  const params = simpleParams(page);
  if (page.name === home.name) return `/${tab ?? new Map(params).get('screen') ?? tabs[0]}`;
  return `/${page.name}${params.length ? `?${new URLSearchParams(params)}` : ''}`;
}

const focused = ({ routes, index = routes.length - 1 }: State) => routes[index];
type Route = ReturnType<typeof focused>;
const addressOfRoute = (route: Route) => addressOf(route, route.state && focused(route.state).name);

const place = 'openPages';

/** Addresses of pages. */
interface OpenPages {
  inFront: string;
  /** What a reload shows, from the bottom up. */
  stack: string[];
  /** How many pages above these are nothing without what they had in memory. */
  lost: number;
}

const openPages = () => tabMemory.read(place) as OpenPages | null;

/** Remembers the way to the page in front, for a reload. */
export function keepStack(): void {
  const routes: Route[] = (isInside() && navigationRef.getRootState()?.routes) || [];
  const top = routes.findLastIndex((route) => !belongsToOpener(route));
  tabMemory.write(place, {
    inFront: routes.length ? addressOfRoute(routes[routes.length - 1]) : '',
    stack: routes.filter((route) => !belongsToOpener(route)).map(addressOfRoute),
    lost: routes.length - 1 - top,
  } satisfies OpenPages);
}

/** How many pages a reload has to leave first: the browser's "back" would lead to the page that is shown instead of them. */
export function lostPages(): number {
  const kept = openPages();
  return kept && kept.inFront === window.location.pathname + window.location.search ? kept.lost : 0;
}

/** The page of an address, on those that lay beneath it before a reload: the tabs and two more. */
function stackAt(address: string): StackPage[] {
  const { inFront, stack } = openPages() ?? { inFront: '', stack: [] as string[] };
  const length = inFront === address ? stack.length : stack.lastIndexOf(address) + 1;
  if (length) return [...stack.slice(0, 1), ...stack.slice(1, length).slice(-3)].map(pageAt);
  const page = pageAt(address);
  return page.name === home.name ? [page] : [home, page];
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
