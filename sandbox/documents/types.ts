import type { Party } from '../company/parties';
import type { Role, Staff } from '../company/staff';

export type Fields = Record<string, string | number>;

/** What has happened to a document. The toggles of the filter drawers ask for these. */
export type State =
  | 'approved'
  | 'locked'
  | 'overdue'
  | 'depositPaid'
  | 'paymentRequested'
  | 'paid'
  | 'reconciled'
  | 'invoiced'
  | 'returned'
  | 'received'
  | 'arrived'
  | 'partlyArrived'
  | 'prepared'
  | 'shipped'
  | 'partlyShipped';

/** One document, with its fields as the server names them. */
export interface Bill {
  page: string;
  id: number;
  /** "YYYY-MM-DD HH:mm:ss" */
  written: string;
  party: Party;
  owner: Staff;
  /** Who hands the goods over. */
  sender?: Staff;
  /** Own company, letterhead and platform. */
  house: { CompanyID: number; TaiTouID: number; PingTaiID: number };
  head: Fields;
  lines: Fields[];
  states: Set<State>;
  /** All documents of one deal, this one included, oldest first. */
  deal: Bill[];
}

/** What the server knows about a type. The key in the catalogue is its `BillPage`. */
export interface DocumentType {
  name: string;
  /** Serves List, List_Detail and Total. */
  handler: string;
  /** Begins its document numbers. */
  prefix: string;
  side: 'sale' | 'buy';
  /** Drawer toggle → the state that a document must have, or must not have ("!"). */
  toggles: Record<string, State | `!${State}`>;
  /** Label → amount of one document in RMB. */
  totals: Record<string, (bill: Bill) => number>;
  /** Columns of the line table: its field names, in order; a label of its own follows ":". */
  columns: string;
  /** Its key in the approval centre, and who approves. */
  approval?: { key: string; path: string; by: Role[] };
}
