import type { Party } from '../company/parties';
import type { Part } from '../company/parts';
import type { Role, Staff } from '../company/staff';
import type { Office } from './office';

export type Fields = Record<string, string | number>;

/** One document or record, with its fields as the server names them. Records without lines are all head. */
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
  /** What has happened to it: "approved", "paid" … */
  states: Set<string>;
  audits: Audit[];
  /** All documents of one deal, this one included, oldest first. */
  deal: Bill[];
}

interface Audit {
  /** Key of the approval, as a type may need several. */
  key: string;
  by: Staff;
  time: string;
  passed: boolean;
}

/** Goods on their way through the house, from the customer's question to the last payment. */
export interface Item {
  part: Part;
  qty: number;
  customer: Party;
  supplier: Party;
  /** Prices without tax, each in its party's currency. */
  cost: number;
  price: number;
  DC: string;
  MaterialNO: string;
  partner: string;
  /** Its place in the warehouse. */
  KuWei: string;
  /** Day of manufacture. */
  made: string;
  /** Promised to the customer for this date. */
  due: string;
  /** Pieces on their way through the house. */
  announced: number;
  arrived: number;
  requested: number;
  sent: number;
  /** Its newest line in the documents of each type. */
  lines: Record<string, Fields>;
}

/** A document while the year is told. */
export interface ToldBill extends Bill {
  /** What its lines are about, in their order. */
  items: Item[];
  /** What it follows from. */
  after?: ToldBill;
  deal: ToldBill[];
}

/**
 * How the documents of a family come about. "RuKu paid" is told when a goods receipt gets this state, "RuKu written"
 * when it is new. Each step has its own chance, so that a new one leaves all other documents as they are.
 */
export type Story = Record<string, (office: Office, bill: ToldBill) => void>;

/** What happens every working day by itself. */
export type Morning = (office: Office) => void;

export type Test = (bill: Bill) => boolean;

export interface Approval {
  /** What the server calls it when it is given. */
  path: string;
  /** Name of its list, where that isn't the key. */
  list?: string;
  by: Role[];
  /** Only these need it. */
  of?: Test;
}

/** What the server knows about a type. Its key is the `BillPage`. */
export interface DocumentType {
  name: string;
  /** Serves List, List_Detail and Total. */
  handler?: string;
  /** Two or three capital letters that begin its document numbers, and no other type's. */
  prefix: string;
  /** Salesmen see only their own documents of the sales side, buyers of the buying side; all others are open to all. */
  side?: 'sale' | 'buy';
  /** Drawer toggle → the state that a document must have, or must not have ("!"), or any other test. */
  toggles?: Record<string, string | Test>;
  /** Criteria that this type alone understands, or understands otherwise. */
  criteria?: Record<string, (bill: Bill, value: string) => boolean>;
  /** Label → amount of one document in RMB. */
  totals?: Record<string, (bill: Bill) => number>;
  /** Columns of the line table: its field names, in order; a label of its own follows ":". */
  columns?: string;
  /** Approvals by their key in the approval centre. The first one decides whether the document is approved. */
  approvals?: Record<string, Approval>;
  /** Types under whose `BillPage` its documents are opened too. */
  opensAs?: string[];
}

export type DocumentTypes = Record<string, DocumentType>;
