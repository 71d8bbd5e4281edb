import { AppState, Platform } from 'react-native';

const inFront = () =>
  new Promise<void>((resolve) => {
    if (Platform.OS !== 'android' || AppState.currentState !== 'background') return resolve();
    const watch = AppState.addEventListener('change', (state) => {
      if (state !== 'active') return;
      watch.remove();
      resolve();
    });
  });

/** An answer that has got lost holds up no other question for longer. */
const patience = 2 * 60_000;

let earlier: Promise<unknown> = Promise.resolve();

/**
 * Asks the system for a permission. It keeps one question at a time, whoever asks it, and Android none while the app isn't in
 * front: the answers to others would be lost, and whatever waits for them. Gives nothing where none comes.
 */
export function askSystem<Answer>(ask: () => Promise<Answer>): Promise<Answer | undefined> {
  const question = async () => {
    await inFront();
    let timer: ReturnType<typeof setTimeout> | undefined;
    const end = new Promise<undefined>((resolve) => {
      timer = setTimeout(resolve, patience, undefined);
    });
    return Promise.race([ask(), end]).finally(() => clearTimeout(timer));
  };
  const answer = earlier.then(question);
  // Whoever has his answer may open the camera, which asks once more by itself (expo-image-picker 57.0.22).
  const pause = () => new Promise((resolve) => setTimeout(resolve, 500));
  earlier = answer.then(pause, pause);
  return answer;
}
