/** All tabs of a browser share what the app has stored. Tells when another one may have stored something, or something under this key. */
export function onStoredElsewhere(heard: () => void, key?: string): () => void {
  const listen = (event: StorageEvent) => {
    // Without a key everything has been cleared.
    if (key === undefined || event.key === key || event.key === null) heard();
  };
  // A page that the browser has kept for "back" isn't told what it has missed.
  const comeBack = ({ persisted }: PageTransitionEvent) => persisted && heard();
  window.addEventListener('storage', listen);
  window.addEventListener('pageshow', comeBack);
  return () => {
    window.removeEventListener('storage', listen);
    window.removeEventListener('pageshow', comeBack);
  };
}
