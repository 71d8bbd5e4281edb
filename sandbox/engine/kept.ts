import type { Server } from './server';

/** What handlers keep between requests, until the next reset: `const notes = kept(() => new Map())`, `notes(server)`. */
export function kept<Value>(start: () => Value) {
  const values = new WeakMap<Server['company'], Value>();
  return ({ company }: Server): Value => {
    const value = values.get(company) ?? start();
    values.set(company, value);
    return value;
  };
}
