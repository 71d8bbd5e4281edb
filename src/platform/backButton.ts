import { BackHandler, Platform } from 'react-native';

/** Answers the system's back in place of the page, until the returned function is called. Open dialogs come first. */
export function onBack(answer: () => void): () => void {
  if (Platform.OS !== 'android') return () => undefined;
  const listener = BackHandler.addEventListener('hardwareBackPress', () => {
    answer();
    return true;
  });
  return () => listener.remove();
}
