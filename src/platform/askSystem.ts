import { Platform } from 'react-native';
import { whenInFront } from './appInFront';

/** An answer that has got lost holds up no other question for longer. */
const patience = 2 * 60_000;

/** Gives the one who has his answer time to open the camera, which asks once more by itself (expo-image-picker 58.0.10). */
const pause = () => new Promise((resolve) => setTimeout(resolve, 500));

let underWay: Promise<unknown> | undefined;

/**
 * Asks the system for a permission. It keeps one question at a time, whoever asks it, and Android none while the app isn't in
 * front: the answers to others would be lost, and whatever waits for them. Gives nothing where none comes.
 */
export function askSystem<Answer>(ask: () => Promise<Answer>): Promise<Answer | undefined> {
  const earlier = underWay?.then(pause, pause);
  const question = async () => {
    await earlier;
    if (Platform.OS === 'android') await new Promise<void>(whenInFront);
    let timer: ReturnType<typeof setTimeout> | undefined;
    const end = new Promise<undefined>((resolve) => {
      timer = setTimeout(resolve, patience, undefined);
    });
    return Promise.race([ask(), end]).finally(() => clearTimeout(timer));
  };
  const answer = question().finally(() => {
    if (underWay === answer) underWay = undefined;
  });
  underWay = answer;
  return answer;
}
