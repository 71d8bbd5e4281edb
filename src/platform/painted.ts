import { Platform } from 'react-native';

/** Until what has just been drawn can be seen. What doesn't belong to it yet would only hold it up. */
export const painted = () =>
  new Promise<void>((resolve) => {
    requestAnimationFrame(() => requestAnimationFrame(() => setTimeout(resolve)));
    // A page that nobody sees has no frames.
    setTimeout(resolve, 500);
  });

/**
 * Goes on once a sheet that closes has gone. What iOS opens upon it before freezes the app; a browser opens its file dialog in
 * the moment of the tap only.
 */
export function onceClosed(goOn: () => void): void {
  if (Platform.OS === 'ios') painted().then(goOn);
  else goOn();
}
