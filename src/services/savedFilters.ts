import { openDatabase, type Database } from '@/platform/database';

export interface SavedRow {
  name: string;
  /** JSON of one record. */
  value: string;
  /** Last write, in milliseconds. */
  time: number;
}

const log = (...message: unknown[]) => __DEV__ && console.log(...message);

/** Named JSON records on the phone: the toggles of each filter drawer, the chosen tabs of some pages. */
class SQLiteHelper {
  private db?: Database;
  private opening?: Promise<Database>;
  private readonly known = new Map<string, SavedRow | null>();

  async open(): Promise<Database> {
    if (this.db) return this.db;
    this.opening ??= this.openOnce().finally(() => (this.opening = undefined));
    return this.opening;
  }

  private async openOnce(): Promise<Database> {
    try {
      this.db = await openDatabase('test.db');
      log('✅ 数据库已打开');
      await this.createTable();
      return this.db;
    } catch (error) {
      this.db = undefined;
      log('❌ 打开数据库失败', error);
      throw error;
    }
  }

  async createTable(): Promise<void> {
    if (!this.db) throw new Error('数据库未打开');
    await this.db.run(
      'CREATE TABLE IF NOT EXISTS my_table (id INTEGER PRIMARY KEY AUTOINCREMENT, name TEXT, value TEXT, time INTEGER);',
    );
    log('✅ 数据表已创建');
  }

  insert(row: SavedRow): Promise<boolean> {
    return this.write(
      'INSERT INTO my_table (name, value, time) VALUES (?, ?, ?);',
      valuesOf(row),
      '插入',
      row,
    );
  }

  update(id: number, row: SavedRow): Promise<boolean> {
    const statement = 'UPDATE my_table SET name=?, value=?, time=? WHERE id=?;';
    return this.write(statement, [...valuesOf(row), id], '更新', 'ID:', id);
  }

  remove(id: number): Promise<boolean> {
    return this.write('DELETE FROM my_table WHERE id=?;', [id], '删除', 'ID:', id);
  }

  /** Newest first. */
  getAll(): Promise<(SavedRow & { id: number })[]> {
    return this.read('SELECT * FROM my_table ORDER BY id DESC;');
  }

  async getByName(name: string): Promise<(SavedRow & { id: number }) | undefined> {
    const [row] = await this.read('SELECT * FROM my_table WHERE name=?;', [name]);
    this.known.set(name, row ?? null);
    return row;
  }

  /** The row without waiting: null when there is none, undefined while it hasn't been read. */
  knownByName(name: string): SavedRow | null | undefined {
    return this.known.get(name);
  }

  async clear(): Promise<void> {
    await (await this.open()).run('DELETE FROM my_table;');
    this.known.clear();
    log('✅ 已清空数据表');
  }

  async close(): Promise<void> {
    if (!this.db) return;
    await this.db.close();
    this.db = undefined;
    log('✅ 数据库已关闭');
  }

  private async write(
    statement: string,
    values: (string | number)[],
    deed: string,
    ...subject: unknown[]
  ): Promise<boolean> {
    const db = await this.open();
    try {
      await db.run(statement, values);
      this.known.clear();
      log(`✅ ${deed}成功`, ...subject);
      return true;
    } catch (error) {
      log(`❌ ${deed}失败`, error);
      return false;
    }
  }

  private async read(statement: string, values: string[] = []): Promise<(SavedRow & { id: number })[]> {
    const db = await this.open();
    try {
      return await db.rows(statement, values);
    } catch (error) {
      log('❌ 查询失败', error);
      return [];
    }
  }
}

const valuesOf = ({ name, value, time }: SavedRow) => [name, value, time];

export const savedFilters = new SQLiteHelper();
