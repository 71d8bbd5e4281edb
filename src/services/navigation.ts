import { CommonActions, createNavigationContainerRef } from '@react-navigation/native';

/** Key of a page of the root stack. */
export type PageKey = keyof ReactNavigation.RootParamList;
/** Parameters are records; some hold callbacks or content and live in memory only. */
export type PageParams = object | undefined;

export const navigationRef = createNavigationContainerRef();

let held: { page: PageKey; params?: PageParams } | undefined;

const inFront = () => (navigationRef.isReady() ? navigationRef.getRootState()?.routes[0]?.name : undefined);

/** Opens a page of the root stack from anywhere; before the login has gone through, as soon as it has. */
export function openPage(page: PageKey, params?: PageParams): void {
  if (inFront() === 'TabRoutes') navigationRef.dispatch(CommonActions.navigate(page, params));
  else held = { page, params };
}

/** Leaves every page for this one. */
export function resetTo(page: 'Login' | 'TabRoutes'): void {
  if (!navigationRef.isReady()) return;
  navigationRef.dispatch(CommonActions.reset({ index: 0, routes: [{ name: page }] }));
}

/** Called by the tab set when it stands: opens the page that a notification or an address asked for. */
export function openHeldPage(): void {
  const target = held;
  held = undefined;
  if (target) openPage(target.page, target.params);
}
