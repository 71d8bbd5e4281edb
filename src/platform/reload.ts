/**
 * In a browser, a page that is loaded anew has lost what it was opened with in memory: leads back to the address before
 * it, and says whether it does.
 */
export const leaveReloadedPage = (): boolean => false;
