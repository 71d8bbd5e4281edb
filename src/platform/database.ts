import { openDatabaseAsync, type SQLiteBindValue } from 'expo-sqlite';
import { Platform } from 'react-native';

export interface Database {
  run(statement: string, values?: SQLiteBindValue[]): Promise<void>;
  rows<Row>(statement: string, values?: SQLiteBindValue[]): Promise<Row[]>;
  close(): Promise<void>;
}

/** Opens a SQLite database of the app, made when it is missing. */
export async function openDatabase(name: string): Promise<Database> {
  if (Platform.OS === 'web') await dropUnfinishedStore().catch(() => undefined);
  const database = await openDatabaseAsync(name);
  return {
    run: async (statement, values = []) => void (await database.runAsync(statement, values)),
    rows: (statement, values = []) => database.getAllAsync(statement, values),
    close: () => database.closeAsync(),
  };
}

/**
 * SQLite keeps its files in a browser in a fixed number of slots, made at the first start. A page that was left meanwhile
 * may have made only one, which is too few to write anything, and more are made only when there is none.
 */
async function dropUnfinishedStore(): Promise<void> {
  const slots = await (await navigator.storage.getDirectory()).getDirectoryHandle('expo-sqlite');
  const names: string[] = [];
  for await (const name of slots.keys()) names.push(name);
  if (names.length === 1) await slots.removeEntry(names[0]);
}
