import type { savedFilters as onPhones, SavedRow } from './savedFilters';

type Row = SavedRow & { id: number };

const place = 'savedFilters';

function stored(): Row[] {
  try {
    return JSON.parse(localStorage.getItem(place) ?? '[]') as Row[];
  } catch {
    return [];
  }
}

/** False when the browser's storage is full or closed to the app. */
function store(rows: Row[]): boolean {
  try {
    localStorage.setItem(place, JSON.stringify(rows));
    return true;
  } catch {
    return false;
  }
}

/** The same rows in the browser's own storage: a database would start more slowly than a list loads. */
export const savedFilters: Omit<typeof onPhones, 'createTable' | 'open' | 'close'> = {
  insert: async (row) => {
    const rows = stored();
    return store([...rows, { ...row, id: Math.max(0, ...rows.map(({ id }) => id)) + 1 }]);
  },
  update: async (id, row) => store(stored().map((old) => (old.id === id ? { ...row, id } : old))),
  remove: async (id) => store(stored().filter((row) => row.id !== id)),
  getAll: async () => stored().reverse(),
  getByName: async (name) => stored().find((row) => row.name === name),
  knownByName: (name) => stored().find((row) => row.name === name) ?? null,
  clear: async () => localStorage.removeItem(place),
};
