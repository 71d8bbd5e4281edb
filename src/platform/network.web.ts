export function onNetworkBack(heard: () => void): () => void {
  window.addEventListener('online', heard);
  return () => window.removeEventListener('online', heard);
}

export const isOffline = () => !navigator.onLine;
