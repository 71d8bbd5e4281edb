import { CommonActions, createNavigationContainerRef } from '@react-navigation/native';
import { Platform } from 'react-native';
import { AppEvents } from './events';

/** Key of a page of the root stack. */
export type PageKey = keyof ReactNavigation.RootParamList;
/** Parameters are records; some hold callbacks or content and live in memory only. */
export type PageParams = object | undefined;

export interface StackPage {
  name: PageKey;
  params?: PageParams;
}

export const navigationRef = createNavigationContainerRef();

/** The page that a notification or an address asked for before the login had gone through. */
let held: StackPage | undefined;

export const heldPage = () => held;

/** Whether somebody is logged in: the tab set lies under every page then. */
export const isInside = () =>
  navigationRef.isReady() && navigationRef.getRootState()?.routes[0]?.name === 'TabRoutes';

/** Opens a page of the root stack from anywhere; before the login has gone through, as soon as it has. */
export function openPage(page: PageKey, params?: PageParams): void {
  if (isInside()) navigationRef.dispatch(CommonActions.navigate(page, params));
  else held = { name: page, params };
}

/** Opens what was asked for while the navigator was starting. */
export function openHeldPage(): void {
  const target = held;
  held = undefined;
  if (target) openPage(target.name, target.params);
}

/** Leaves every page for this one; the held page then follows on the tab set. */
export function resetTo(page: 'Login' | 'TabRoutes'): void {
  const pages: StackPage[] = [{ name: page }];
  if (page === 'TabRoutes' && held) pages.splice(held.name === page ? 0 : 1, 1, held);
  held = undefined;
  // A browser remembers the pages of the session that ends here; a new stack forgets them.
  if (Platform.OS === 'web') AppEvents.emit('StackStarted', pages);
  else if (navigationRef.isReady())
    navigationRef.dispatch(CommonActions.reset({ index: pages.length - 1, routes: pages }));
}
