import type { AlertButton } from 'react-native';
import { coverApp } from './inSight';

/** Who has the app in hand; empty while nobody is logged in. */
let holder = '';

export const handTo = (user: string) => {
  holder = user;
};

export const inHandOf = () => holder;

/** Notes who asks for something. What it gives tells later whether that is still for whoever has the app in hand. */
export function noteAsker(): () => boolean {
  const asker = holder;
  return () => asker === '' || asker === holder;
}

/** Waits for the phone or for its user. Once somebody else has the app in hand, it ends as `otherwise` says. */
export async function forAsker<Result, Otherwise = Result>(
  wait: () => Promise<Result>,
  otherwise: () => Otherwise,
): Promise<Result | Otherwise> {
  const isHis = noteAsker();
  try {
    const result = await wait();
    if (isHis()) return result;
  } catch (reason) {
    if (isHis()) throw reason;
  }
  return otherwise();
}

/**
 * Carries out what the user chooses in an alert. From anybody but whom it asked, any choice counts as the one that cancels.
 * An alert with one button asks nothing.
 */
export function answersOf(buttons: AlertButton[]): (chosen?: AlertButton) => void {
  const isHis = noteAsker();
  const uncover = coverApp();
  return (chosen) => {
    uncover();
    const holds = buttons.length < 2 || isHis();
    (holds ? chosen : buttons.find(({ style }) => style === 'cancel'))?.onPress?.();
  };
}
