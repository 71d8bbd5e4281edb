/**
 * A request that can leave with the tap, while the page that needs its answer is still being drawn. The page then makes the
 * request as always, and is given that answer if it has asked for the same.
 */
export function withHeadStart<Args extends unknown[], Reply>(request: (...args: Args) => Promise<Reply>) {
  let sent: { question: string; answer: Promise<Reply> } | undefined;
  const ask = (...args: Args) => {
    const early = sent;
    sent = undefined;
    return early?.question === JSON.stringify(args) ? early.answer : request(...args);
  };
  const ahead = (...args: Args) => {
    const answer = request(...args);
    answer.catch(() => undefined);
    sent = { question: JSON.stringify(args), answer };
  };
  return Object.assign(ask, { ahead });
}
