import { openDatabaseAsync, type SQLiteBindValue } from 'expo-sqlite';

export interface Database {
  run(statement: string, values?: SQLiteBindValue[]): Promise<void>;
  rows<Row>(statement: string, values?: SQLiteBindValue[]): Promise<Row[]>;
  close(): Promise<void>;
}

/** Opens a SQLite database of the app, made when it is missing. */
export async function openDatabase(name: string): Promise<Database> {
  const database = await openDatabaseAsync(name);
  return {
    run: async (statement, values = []) => void (await database.runAsync(statement, values)),
    rows: (statement, values = []) => database.getAllAsync(statement, values),
    close: () => database.closeAsync(),
  };
}
