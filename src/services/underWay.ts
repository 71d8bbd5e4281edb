import { $ShowToast } from './events';
import { forUser } from './session';
import { ownKey } from './storage';

/** Said to whoever sets a value, or sends a form, while the one before is still on its way. What he has entered stays. */
export const stillSaving = '上一次修改还在保存，请稍后再试';

/** What each user has begun, by its subject, until it has ended. */
const underWay = new Map<string, Promise<unknown>>();

/** Counts as begun on a subject until it has ended. */
export function track<Result>(subject: string, work: Promise<Result>): Promise<Result> {
  const key = ownKey(subject);
  const kept = work.finally(() => {
    if (underWay.get(key) === kept) underWay.delete(key);
  });
  underWay.set(key, kept);
  return kept;
}

/** What the user has begun on a subject, wherever that was. */
export const begun = <Result>(subject: string) =>
  underWay.get(ownKey(subject)) as Promise<Result> | undefined;

/** Waits for what the user has begun on these subjects, whatever becomes of it. */
export const settled = (...subjects: string[]) =>
  Promise.allSettled(subjects.map((subject) => begun(subject)));

/** Begins something on a subject, unless the user has done so before and it hasn't ended: then he is told, and nothing begins. */
export function begin<Result>(
  subject: string,
  work: () => Promise<Result>,
  refusal = stillSaving,
): Promise<Result> | undefined {
  if (!begun(subject)) return track(subject, work());
  $ShowToast({ type: 'warning', text: refusal });
  return undefined;
}

/** The same, but it waits for what the user has begun before. */
export function beginAfter<Result>(subject: string, work: () => Promise<Result>): Promise<Result> {
  return track(subject, forUser(() => settled(subject)).then(work));
}
