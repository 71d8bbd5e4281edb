/**
 * Leads back through the browser's history, which moves only after the call returns: hence
 * `arrived` waits for `popstate`.
 */
export function leaveReloadedPage(): boolean {
  const [start] = performance.getEntriesByType('navigation') as PerformanceNavigationTiming[];
  if (!start || start.type === 'navigate') return false;
  window.history.back();
  return true;
}

export function leavePages(count: number, arrived: () => void): void {
  window.addEventListener('popstate', arrived, { once: true });
  window.history.go(-count);
}
