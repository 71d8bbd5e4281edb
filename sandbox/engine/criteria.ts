import { later, now } from '../company/calendar';
import type { Staff } from '../company/staff';
import { isOff } from './amounts';
import { searchedFields } from './columns';
import type { Bill, DocumentType, Fields } from './types';

/** The criteria of a list request, without those that are empty. */
export type Criteria = Record<string, string>;

/** How texts are compared; the stock has names of its own for it. */
const modes = ['leftlike', 'nolike', 'SType3', 'SType2'];

export function criteriaOf(fields: Record<string, string>): Criteria {
  // Drawers send all that they have. The global search sends a text alone, and finds it anywhere in a part number.
  const isSearch = !('searchData[CompanyName]' in fields);
  return Object.fromEntries(
    Object.entries(fields).flatMap(([name, value]) => {
      const key = /^searchData\[(\w+)\]$/.exec(name)?.[1];
      return key && value.trim() && !(isSearch && modes.includes(key)) ? [[key, value]] : [];
    }),
  );
}

/** Whether a field has this text in it, in any case. */
export const holds = (field: string | number | undefined, text: string) =>
  String(field ?? '')
    .toLowerCase()
    .includes(text.toLowerCase());

/** A bound that is no number bounds nothing. */
const atLeast = (amount: string | number, bound: string) => !(Number(amount) < Number(bound));

type Criterion = (bill: Bill, value: string, criteria: Criteria) => boolean;

const tests: Record<string, Criterion> = {
  VendorID: ({ party }, id) => String(party.id) === id,
  CompanyName: ({ party }, name) => holds(party.CompanyName, name),
  CusVenArea: ({ party }, area) => party.area === area,
  CusVenType: ({ party }, type) => party.type === type,
  CusVenSource: ({ party }, source) => party.source === source,
  PENO: ({ head }, number) => holds(head.PENO, number),
  Descr: ({ head }, remark) => holds(head.Descr, remark),
  KuaiDiBillNO: ({ head }, number) => holds(head.KuaiDiBillNO, number),
  HeHuoRen: ({ head }, name) => head.HeHuoRen === name,
  HeHuo: ({ lines }, name) => lines.some((line) => line.HeHuo === name),
  Address: ({ head }, text) => holds(head.Address, text),
  StartBillDate: ({ head }, date) => head.PEDate >= date,
  EndBillDate: ({ head }, date) => head.PEDate <= date,
  StartPayMoneyDate: ({ head }, date) => head.PayMoneyDate >= date,
  EndPayMoneyDate: ({ head }, date) => head.PayMoneyDate <= date,
  StartAmount: ({ head }, bound) => atLeast(head.SubTotalAddTax, bound),
  EndAmount: ({ head }, bound) => atLeast(bound, String(head.SubTotalAddTax)),
  GroupID: ({ owner }, id) => String(owner.department) === id,
  OwnerTypeValue: ({ owner }, ids) => ids.split(',').includes(String(owner.id)),
  CompanyTypeValue: ({ house }, id, { CompanyType }) =>
    String(house[CompanyType as keyof Bill['house']] ?? house.CompanyID) === id,
  MainFieldValue: ({ head }, value, { MainField }) =>
    holds(head[`${MainField}_text`] ?? head[MainField], value),
  /** "all", or the last so many days: "30days". Dates that somebody has chosen outweigh it. */
  BillDateType: ({ head }, type, { StartBillDate, EndBillDate }) => {
    const days = !StartBillDate && !EndBillDate && /^(\d+)days$/.exec(type)?.[1];
    return !days || head.PEDate >= later(now(), -Number(days));
  },
  isshenhesq: ({ states }) => states.has('draft'),
  isnoshenhe: ({ states }) => !['approved', 'refused', 'draft'].some((state) => states.has(state)),
  isshenhe: ({ states }) => states.has('approved'),
};

/**
 * "左匹配" compares from the left, "精确" the whole text, neither of them any part of it. That holds for the fields of
 * the lines; numbers and remarks of documents are found by any part.
 */
function lineTest({ SType3, SType2, leftlike = SType3, nolike = SType2, ...criteria }: Criteria) {
  const wanted = ['', '_2', '_3', '_4', '_5', '_6'].flatMap((place) => {
    const text = criteria[`DetailFieldValue${place}`]?.toLowerCase();
    // The drawers change the label alone; the field's name goes out as it was.
    const field = searchedFields[criteria[`DetailField${place}_text`]] ?? criteria[`DetailField${place}`];
    return text ? [{ field: field ?? 'PartNo', text }] : [];
  });
  const { SearchTextID = '', DescrDetail = '', VendorID } = criteria;
  const sought = SearchTextID.toLowerCase();
  const fits = (field: string | number | undefined, text: string) => {
    const value = String(field ?? '').toLowerCase();
    if (nolike) return value === text;
    return leftlike ? value.startsWith(text) : value.includes(text);
  };
  return (line: Fields) =>
    (!sought || ['PartNo', 'ProductID', 'MaterialNO'].some((field) => fits(line[field], sought))) &&
    holds(line.Descr, DescrDetail) &&
    // One document may ask several suppliers.
    (!VendorID || !line.SupplierID || String(line.SupplierID) === VendorID) &&
    wanted.every(({ field, text }) => fits(line[field], text));
}

/** The documents that the criteria ask for, each with those of its lines that they ask for. */
export function select(type: DocumentType, bills: Bill[], criteria: Criteria, user: Staff) {
  const asked = Object.entries(criteria);
  const fits = (bill: Bill) =>
    asked.every(([key, value]) => {
      if (key === 'onlyself') return bill.owner.id === user.id;
      if (key === 'onlyselfSendUser') return bill.sender?.id === user.id;
      const toggle = type.toggles?.[key];
      if (typeof toggle === 'function') return toggle(bill);
      if (toggle) {
        const state = toggle.replace('!', '');
        if (state === toggle) return bill.states.has(state);
        return !bill.states.has(state) && (state === 'approved' || !isOff(bill));
      }
      return (type.criteria?.[key] ?? tests[key])?.(bill, value, criteria) ?? true;
    });
  const lineFits = lineTest(criteria);
  return bills.filter(fits).flatMap((bill) => {
    // Records without lines are searched themselves.
    if (!bill.lines.length) return lineFits(bill.head) ? [{ bill, lines: [bill.head] }] : [];
    const lines = bill.lines.filter(lineFits);
    return lines.length ? [{ bill, lines }] : [];
  });
}
