import type { Archive } from '../archive';
import type { Channels } from '../channels';
import type { Company } from './company';
import type { Staff } from '../company/staff';
import type { Column } from './columns';
import type { Faults } from '../faults';
import type { Journal } from '../journal';
import type { Body } from '../request';
import type { Session, Sessions } from '../sessions';
import type { Feedback } from '../handlers/feedback';

/** What the app finds in the stores and on the server. */
export interface Versions {
  version: string;
  /** Lines, separated by ";". */
  description: string;
  /** Versions not to be offered, separated by ",". */
  blocked: string;
}

/** What runs behind the handlers. */
export interface Server {
  company: Company;
  archive: Archive;
  /** Column layouts that users have saved, by user and table. */
  layouts: Map<string, Column[]>;
  sessions: Sessions;
  channels: Channels;
  faults: Faults;
  journal: Journal;
  versions: Versions;
  feedback: Feedback[];
  /** The network in which browsers find themselves. */
  wifi: { SSID: string; BSSID: string };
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

/** Answers without a session too. */
export type OpenHandler = (call: Omit<Call, 'session' | 'user'> & Partial<Pick<Call, 'session'>>) => unknown;
