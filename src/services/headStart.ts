import { ownKey } from './storage';

/** An answer that has waited this long is old: the page was in front already, and hasn't asked. */
const goodFor = 5000;

/**
 * A request that can leave with the tap, while the page that needs its answer is still being drawn. The page then makes the
 * request as always, and is given that answer if it has asked for the same.
 */
export function withHeadStart<Args extends unknown[], Reply>(request: (...args: Args) => Promise<Reply>) {
  let sent: { question: string; answer: Promise<Reply>; arrived: number } | undefined;
  const ask = (...args: Args) => {
    const early = sent;
    sent = undefined;
    const fits = early?.question === ownKey(JSON.stringify(args)) && Date.now() - early.arrived < goodFor;
    return fits ? early.answer : request(...args);
  };

  const keep = (args: Args, answer: Promise<Reply>) => {
    const kept = { question: ownKey(JSON.stringify(args)), answer, arrived: Infinity };
    sent = kept;
    // The page then asks for itself, and tells of the failure.
    answer.then(
      () => (kept.arrived = Date.now()),
      () => {
        if (sent === kept) sent = undefined;
      },
    );
    return answer;
  };
  const ahead = (...args: Args) => keep(args, request(...args));
  /** As soon as another answer allows it. */
  const aheadOnce = (allowed: Promise<boolean>, ...args: Args) =>
    keep(
      args,
      allowed.then((isAllowed) => (isAllowed ? request(...args) : Promise.reject(new Error('Refused')))),
    );
  return Object.assign(ask, { ahead, aheadOnce });
}
