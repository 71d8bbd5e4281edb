import { change, reasonIn, type Change } from '@/services/ask';
import { Unanswered } from '@/services/http';
import { SessionOver } from '@/services/session';

export type Reply = Record<string, unknown>;

/** Says that a step has failed, and why. Without an answer it may have gone through. */
export function failureText(step: string, name: string, reason?: unknown): string {
  const outcome = reason instanceof Unanswered ? '' : '失败';
  return [`${step}${outcome}，${name}`, reasonIn(reason)].filter(Boolean).join('：');
}

/**
 * Reports a step to the server, and tells what it has answered: after a failure nothing but the reason. Ends with whether the
 * step has gone through.
 */
export async function report(
  path: string,
  call: Change<Reply>,
  tell: (reply: Reply | undefined, reason?: unknown) => void,
): Promise<boolean> {
  try {
    const reply = await change<Reply>(path, call);
    // Without an answer the same step is under way already.
    if (reply) tell(reply);
    return Boolean(reply);
  } catch (reason) {
    // Of an expired session the user has been told.
    if (!(reason instanceof SessionOver)) tell(undefined, reason);
    return false;
  }
}
