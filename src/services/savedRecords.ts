import { savedFilters, type SavedRow } from './savedFilters';
import { ownKey } from './storage';

export type SavedRecord = Record<string, unknown>;

const turns = new Map<string, Promise<unknown>>();

/** Runs what touches one row in the order in which it was asked for. */
function inTurn<T>(name: string, operation: () => Promise<T>): Promise<T> {
  const result = (turns.get(name) ?? Promise.resolve()).then(operation);
  const end = () => turns.get(name) === turn && turns.delete(name);
  const turn: Promise<unknown> = result.then(end, end);
  turns.set(name, turn);
  return result;
}

function recordIn(row?: SavedRow | null): SavedRecord {
  try {
    return { ...JSON.parse(row?.value ?? '{}') };
  } catch {
    return {};
  }
}

/** The user's record of that name on the phone; an empty one when it is missing or can't be read. */
export function savedRecord(name: string): Promise<SavedRecord> {
  const place = ownKey(name);
  return inTurn(place, async () => recordIn(await savedFilters.getByName(place))).catch(() => ({}));
}

/** The same without waiting, unless it has to be read first. */
export function knownRecord(name: string): SavedRecord | undefined {
  const place = ownKey(name);
  const row = turns.has(place) ? undefined : savedFilters.knownByName(place);
  return row === undefined ? undefined : recordIn(row);
}

/** Keeps what becomes of the record. A failed write is not reported: the page holds what it has saved. */
export function saveRecord(
  name: string,
  change: (saved: SavedRecord) => SavedRecord,
  { insert = true } = {},
): void {
  const place = ownKey(name);
  inTurn(place, async () => {
    const saved = await savedFilters.getByName(place);
    const row = { name: place, value: JSON.stringify(change(recordIn(saved))), time: Date.now() };
    if (saved) await savedFilters.update(saved.id, row);
    else if (insert) await savedFilters.insert(row);
  }).catch(() => undefined);
}
