import {
  CommonActions,
  createNavigationContainerRef,
  StackActions,
  useRoute,
} from '@react-navigation/native';
import { Platform } from 'react-native';
import { AppEvents } from './events';

/** Key of a page of the root stack. */
export type PageKey = keyof ReactNavigation.RootParamList;
/** Parameters are records; some hold callbacks or content and live in memory only. */
export type PageParams = object | undefined;
type ParamsOf<Key extends PageKey> = ReactNavigation.RootParamList[Key];
/** Keys of the pages that can be opened with these parameters. */
export type PageTaking<Params> = { [Key in PageKey]: Params extends ParamsOf<Key> ? Key : never }[PageKey];

export interface StackPage {
  name: PageKey;
  params?: PageParams;
}

/** Such a page answers its opener or shows his rows: it is nothing without him. */
export const belongsToOpener = ({ params = {} }: { params?: object }) =>
  Object.values(params).some((value) => typeof value === 'function' || Array.isArray(value));

/** What an address can say of a page's parameters. Records and callbacks live in memory only. */
export const simpleParams = ({ params = {} }: { params?: object }): [name: string, text: string][] =>
  Object.entries(params)
    .filter(([, value]) => ['string', 'number', 'boolean'].includes(typeof value))
    .map(([name, value]) => [name, String(value)]);

export const navigationRef = createNavigationContainerRef();

/** Of the root stack: `getCurrentRoute` would name the list in a page that has a filter drawer. */
export function pageInFront() {
  const state = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  return state?.routes[state.index];
}

/** Tells later whether the user is still where he is now. A document's page goes on to the next document. */
function stayHere(): () => boolean {
  const place = () => {
    const { key, params } = pageInFront() ?? {};
    return `${key} ${String((params as { BillID?: unknown } | undefined)?.BillID)}`;
  };
  const start = place();
  return () => start === place();
}

let asked = 0;

/**
 * For a page that opens, or a message that comes, once something has been read: whether that is still wanted. It belongs to the
 * page from which it was asked for, and to the last one who has asked.
 */
export function askFromHere(): () => boolean {
  const own = ++asked;
  const isHere = stayHere();
  return () => own === asked && isHere();
}

/** Names something in a message to whoever has gone on to another page by then. */
export function nameElsewhere(name: string): () => string {
  const isHere = stayHere();
  return () => (isHere() ? '' : name);
}

/** What a notification or an address asked for before the login had gone through, with the pages beneath it. */
let held: StackPage[] = [];

export const heldPage = () => held.at(-1);
export const holdPages = (pages: StackPage[]): void => void (held = pages);

/** Whether somebody is logged in: the tab set lies under every page then. */
export const isInside = () =>
  navigationRef.isReady() && navigationRef.getRootState()?.routes[0]?.name === 'TabRoutes';

/** What sends the first requests of a page, by its key. They leave before the page is drawn. */
export const headStarts = new Map<string, (params: PageParams) => void>();

/** Draws a page out of sight, so that it is there at once when it is opened. */
export function preparePage(page: PageKey): void {
  if (isInside()) navigationRef.dispatch(CommonActions.preload(page));
}

/** Opens a page of the root stack from anywhere; before the login has gone through, as soon as it has. */
export function openPage<Key extends PageKey>(
  page: Key,
  ...[params]: undefined extends ParamsOf<Key> ? [params?: ParamsOf<Key>] : [params: ParamsOf<Key>]
): void {
  openStackPage({ name: page, params });
}

/** The same for a page that was found out at run time: in an address, in a notification. */
export function openStackPage(page: StackPage): void {
  if (isInside()) {
    headStarts.get(page.name)?.(page.params);
    navigationRef.dispatch(CommonActions.navigate(page.name, page.params));
  } else held = [page];
}

/** Opens a page above the one in front, though that may be the same page about something else. */
export function openAbove({ name, params }: StackPage): void {
  headStarts.get(name)?.(params);
  navigationRef.dispatch(StackActions.push(name, params));
}

/** What a page was opened with. An address gives texts and flags only, and may lack any of them. */
export const usePageParams = <Params extends object>() => (useRoute().params ?? {}) as Partial<Params>;

/** Opens what was asked for while the navigator was starting. */
export function openHeldPage(): void {
  if (!isInside()) return;
  const target = heldPage();
  held = [];
  if (target) openStackPage(target);
}

/** Leaves every page for this one; what is held then follows on the tab set. */
export function resetTo(page: 'Login' | 'TabRoutes'): void {
  const asked = page === 'TabRoutes' ? held : [];
  const pages = asked[0]?.name === page ? asked : [{ name: page }, ...asked];
  held = [];
  // A browser remembers the pages of the session that ends here; a new stack forgets them.
  if (Platform.OS === 'web') AppEvents.emit('StackStarted', pages);
  else if (navigationRef.isReady())
    navigationRef.dispatch(CommonActions.reset({ index: pages.length - 1, routes: pages }));
}
