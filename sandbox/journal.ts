import type { Body } from './request';

export interface Entry {
  time: string;
  method: string;
  /** Below services_app/, with the query, decoded. */
  path: string;
  fields: Record<string, string>;
  files: string[];
  user?: string;
}

const secrets = ['Password', 'YZM', 'app_token'];

/** The latest requests to the handlers, without what must stay secret. */
export class Journal {
  entries: Entry[] = [];

  note(method: string, path: string, { fields, files }: Body, user?: string) {
    this.entries.push({
      time: new Date().toISOString(),
      method,
      path,
      fields: Object.fromEntries(Object.entries(fields).filter(([name]) => !secrets.includes(name))),
      files: files.map(({ name }) => name),
      user,
    });
    if (this.entries.length > 1000) this.entries.shift();
  }

  clear() {
    this.entries = [];
  }
}
