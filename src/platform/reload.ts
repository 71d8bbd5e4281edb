/**
 * In a browser, a page that is loaded anew has lost what it was opened with in memory: leads back to the address before
 * it, and says whether it does.
 */
export const leaveReloadedPage = (): boolean => false;

/** The same for several pages, before the app is drawn: `arrived` runs once the address is that of the page beneath them. */
export const leavePages = (_count: number, arrived: () => void): void => arrived();
