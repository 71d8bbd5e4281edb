import type { Company } from '../company/company';
import type { Staff } from '../company/staff';
import type { Body } from '../request';
import type { Session, Sessions } from '../sessions';

/** What runs behind the handlers. */
export interface Server {
  company: Company;
  sessions: Sessions;
}

export interface Call extends Body {
  server: Server;
  query: Record<string, string>;
  user: Staff;
  session: Session;
}

/** Answers a request; whatever it returns goes out as JSON. What it throws becomes the server's exception page. */
export type Handler = (call: Call) => unknown;

/** "folder/file.ashx?action=Name" → handler; without the action where it takes none. */
export type Handlers = Record<string, Handler>;
