import { change, failureOf, lostAnswer, type Change } from '@/services/ask';
import { SessionOver } from '@/services/session';

export type Reply = Record<string, unknown>;

const wordsFor = (reason: unknown) => (typeof reason === 'string' ? reason : failureOf(reason, ''));

/** Says that a step has failed. Without an answer it may have gone through. */
export function failureText(failed: string, name: string, reason?: string): string {
  const step = reason === lostAnswer ? failed.replace('失败', '') : failed;
  return [`${step}，${name}`, reason].filter(Boolean).join('：');
}

/**
 * Reports a step to the server, and tells what it has answered: after a failure nothing but the reason, if there is a known
 * one. Ends with whether the step has gone through.
 */
export async function report(
  path: string,
  call: Change<Reply>,
  tell: (reply: Reply | undefined, reason?: string) => void,
): Promise<boolean> {
  try {
    const reply = await change<Reply>(path, call);
    // Without an answer the same step is under way already.
    if (reply) tell(reply);
    return Boolean(reply);
  } catch (reason) {
    // Of an expired session the user has been told.
    if (!(reason instanceof SessionOver)) tell(undefined, wordsFor(reason));
    return false;
  }
}
