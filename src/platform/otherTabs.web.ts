/** All tabs of a browser share what the app has stored. Tells when another one has stored something, or something under this key. */
export function onStoredElsewhere(heard: () => void, key?: string): () => void {
  const listen = (event: StorageEvent) => {
    // Without a key everything has been cleared.
    if (key === undefined || event.key === key || event.key === null) heard();
  };
  window.addEventListener('storage', listen);
  return () => window.removeEventListener('storage', listen);
}
