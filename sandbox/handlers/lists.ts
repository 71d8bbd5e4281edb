import { documentTypes } from '../engine/catalogue';
import { documentList, lineList, totals } from '../engine/lists';
import type { Handlers } from '../engine/server';

/** Documents, lines and totals of every type that has a handler. */
export const handlers: Handlers = Object.fromEntries(
  Object.entries(documentTypes).flatMap(([page, { handler }]) =>
    handler
      ? [
          [`${handler}?action=List`, documentList(page)],
          [`${handler}?action=List_Detail`, lineList(page)],
          [`${handler}?action=Total`, totals(page)],
        ]
      : [],
  ),
);
