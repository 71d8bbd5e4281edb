import type { AlertButton } from 'react-native';
import { coverApp } from './appInFront';

/** Empty while nobody is logged in. */
let user = '';

export const setAppUser = (next: string) => {
  user = next;
};

export const appUser = () => user;

/** Notes who asks for something. What it gives tells later whether that is still for whoever uses the app. */
export function noteAsker(): () => boolean {
  const asker = user;
  return () => asker === '' || asker === user;
}

/** Waits for the phone or for its user. Once somebody else uses the app, it ends as `otherwise` says. */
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
