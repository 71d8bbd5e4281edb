/*
 * Serves what surrounds a single document: its view and neighbours, related documents, the steps
 * of its deal, files, pictures and column layouts. Most handlers begin with billOf, which finds
 * the document and checks that the user may see it. Without one, viewing and uploading fail, while
 * the lists and counts that use it come back empty. Files go into the server's archive and layouts
 * into a map on the server.
 */
import dayjs from 'dayjs';
import { kindOf, pathOf, type StoredFile } from '../archive';
import { now } from '../company/calendar';
import { mayView } from '../company/company';
import { documentTypes } from '../documents/catalogue';
import { columnsOf, type Column } from '../documents/columns';
import type { Bill } from '../documents/types';
import type { Call, Handler, Handlers } from './types';

/** The document that a request names, if the user may see it. */
function billOf({ query, fields, server, user }: Call): Bill | undefined {
  // The query wins over the fields. The id stands in for the document only when BillID is absent,
  // which leaves it free to name a line during an upload.
  const { BillPage, id, BillID = id } = { ...fields, ...query };
  const bill = server.company.find(BillPage, BillID);
  // A hidden document looks just like a missing one to the callers.
  return bill && mayView(bill, user) ? bill : undefined;
}

const view = ({ head, lines }: Bill) => [head, { rows: lines }];

/** One document further up or down the list, which begins with the newest. */
const neighbour =
  (step: number): Handler =>
  (call) => {
    const list = call.server.company.of(call.query.BillPage, call.user);
    const at = list.findIndex(({ id }) => String(id) === call.query.id);
    // The check for -1 matters: without it, stepping down from an unknown document would land on
    // the first one. Past either end the index yields undefined, and the answer is an empty
    // document.
    const next = at < 0 ? undefined : list[at + step];
    return next ? view(next) : [{}, { rows: [] }];
  };

const related = ({ page, id, head }: Bill) => ({
  Name: documentTypes[page].name,
  PENO: head.PENO,
  PEDate: head.PEDate,
  BillPage: page,
  BillID: id,
});

function duration(from: string, to: string) {
  // Whole minutes are split into days, hours and minutes, and parts of 0 are left out. 1565
  // minutes give 1, 2 and 5, written 1天2小时5分钟; less than a minute gives an empty text.
  const minutes = dayjs(to).diff(from, 'minute');
  const parts = [Math.floor(minutes / 1440), Math.floor(minutes / 60) % 24, minutes % 60];
  return parts.map((part, index) => (part ? part + ['天', '小时', '分钟'][index] : '')).join('');
}

/** The deal's documents as steps, each with the time since the one before. */
const steps = ({ deal }: Bill) =>
  deal.map((bill, index) => ({
    ...related(bill),
    // Date and time are read as one text.
    Time: bill.written.slice(10),
    UseTime: index ? duration(deal[index - 1].written, bill.written) : '',
  }));

/**
 * The switch comes at 1,000,000 bytes, before 1024 KB are reached: 999,999 bytes read 976.6KB and
 * 1,000,000 read 1.0MB.
 */
const size = (bytes: number) =>
  bytes < 1e6 ? `${(bytes / 1024).toFixed(1)}KB` : `${(bytes / 2 ** 20).toFixed(1)}MB`;

const attachment = (file: StoredFile) => ({
  FileName: file.name,
  Path: pathOf(file),
  Type: kindOf(file.name),
  CreateTime: file.time,
  size: size(file.content?.().length ?? 0),
  UserId: file.user,
});

const picture = (file: StoredFile) => ({ file: pathOf(file), CreateTime: file.time, UserId: file.user });

/**
 * Without a visible document there are no files, so the counts say 0 instead of failing.
 */
const filesOf = (call: Call, kind: 'attachmentsOf' | 'picturesOf') => {
  const bill = billOf(call);
  return bill ? call.server.archive[kind](bill.id) : [];
};

/** Takes files for a document, or for the line that `id` names. */
const upload: Handler = (call) => {
  const bill = billOf(call);
  if (!bill) throw new Error('单据不存在');
  // If the id matches no line, the files belong to the document as a whole.
  const line = bill.lines.find(({ id }) => String(id) === call.fields.id);
  const stored = call.files.map(({ name, content }) =>
    call.server.archive.store({
      bill: bill.id,
      line: line && String(line.id),
      name,
      content: () => content,
      time: now(),
      user: call.user.name,
    }),
  );
  // Only the first file of an upload becomes the line's picture, and it replaces an earlier one;
  // the others are just stored.
  if (line && stored.length) line.imageid = String(stored[0].id);
  return { Msg: '上传成功', rows: stored.map(attachment) };
};

/**
 * The user's id is part of the key, so saving or clearing a layout leaves those of other users
 * alone.
 */
const tableOf = ({ user, query }: Call) => `${user.id}/${query.tablename}`;

export const billHandlers: Handlers = {
  'comm/bill.ashx?action=isView': (call) => ({ isLogin: String(Boolean(billOf(call))) }),
  'comm/bill.ashx?action=View': (call) => {
    const bill = billOf(call);
    if (!bill) throw new Error('单据不存在，或无权查看');
    return view(bill);
  },
  'comm/bill.ashx?action=ViewUp': neighbour(-1),
  'comm/bill.ashx?action=ViewDown': neighbour(1),
  'comm/danju.ashx': (call) => {
    const bill = billOf(call);
    // The deal contains the document itself, which is left out by identity.
    return { rows: (bill?.deal ?? []).filter((other) => other !== bill).map(related) };
  },
  'comm/states.ashx?action=List': (call) => {
    const bill = billOf(call);
    return { rows: bill ? steps(bill) : [] };
  },
  'comm/shipto.ashx?action=init_ShipToAuto': (call) => {
    const bill = billOf(call);
    // Whoever fetches the goods needs no address.
    return { rows: bill?.head.DeliveryAddress === '快递' ? [{ ShipTo_Address: bill.party.address }] : [] };
  },

  'comm/files.ashx?action=init_Bill_Files': (call) => ({
    rows: filesOf(call, 'attachmentsOf').map(attachment),
  }),
  'comm/files.ashx?action=Count': (call) => ({ Count: String(filesOf(call, 'attachmentsOf').length) }),
  'comm/fileimg.ashx?action=init_File_Bill': (call) => ({ rows: filesOf(call, 'picturesOf').map(picture) }),
  'comm/fileimg.ashx?action=Count': (call) => ({ Count: String(filesOf(call, 'picturesOf').length) }),
  'comm/fileimg.ashx?action=Count_Detail': ({ query, server }) => ({
    Count: String(server.archive.picturesOfLine(query.id).length),
  }),
  'uploader/uploader_files.ashx': upload,
  'uploader/uploader_stock_ori.ashx': upload,

  'sys/sys_cell.ashx?action=List': (call) => {
    const type = documentTypes[call.query.tablename];
    // The user's saved layout comes first, then the default columns of the type; a table that has
    // neither gets no rows.
    return { rows: call.server.layouts.get(tableOf(call)) ?? (type && columnsOf(type.columns)) };
  },
  'sys/sys_cell.ashx?action=Save': (call) => {
    const columns: unknown = JSON.parse(call.fields.DetailData);
    // JSON that parses but isn't an array is refused before it can replace the stored layout.
    if (!Array.isArray(columns)) throw new Error('DetailData 格式错误');
    call.server.layouts.set(tableOf(call), columns as Column[]);
    return { Msg: '保存成功' };
  },
  'sys/sys_cell.ashx?action=Clear': (call) => {
    // Removing the entry is enough, as List then falls back to the defaults.
    call.server.layouts.delete(tableOf(call));
    return { Msg: '已恢复默认' };
  },
};
