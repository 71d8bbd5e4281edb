/*
 * Keeps a cloud disk of folders and files. Folders live in a list kept per server, files in the
 * archive, and a file belongs to a folder through the text that billOf makes of the folder's
 * number. Handlers reach the files through archiveOf, which puts in the first ones on its first
 * call. Changing handlers are wrapped in done, which answers with success unless the action
 * throws. Deleting takes folders off the list but only moves their files to a place that isn't
 * listed.
 */
import { pathOf, type StoredFile } from '../archive';
import { later, now } from '../company/calendar';
import { parts } from '../company/parts';
import { pdf, photo } from '../company/samples';
import { staff } from '../company/staff';
import { holds } from '../engine/criteria';
import { kept } from '../engine/kept';
import type { Call, Handler, Handlers, Server } from '../engine/server';

interface Folder {
  BillID: string;
  Name: string;
  /**
   * The number of the folder above, or '0' for the top, which has no entry of its own in the list.
   */
  parentid: string;
  CreateTime: string;
}

/** What a folder's files belong to. */
const billOf = (folder: string) => `CloudDisk/${folder}`;

const folders = kept((): Folder[] =>
  ['规格书', '合同模板', '产品照片'].map((Name, place) => ({
    BillID: String(place + 1),
    Name,
    parentid: '0',
    CreateTime: `${later(now(), -90)} 10:0${place}:00`,
  })),
);

const handbook = [
  '一、工作时间为周一至周五 9:00 至 18:00，请按时打卡。',
  '二、静电敏感器件须佩戴手环操作，开封后重新真空包装。',
  '三、客户资料与报价仅限工作使用，不得外传。',
  '四、请假、出差须提前在系统中申请。',
];
const choices = parts
  .filter(({ Type }) => Type === '电源芯片')
  .map(({ PartNo, Brand, Pack, SPQ }) => `${PartNo}  ${Brand}  ${Pack}  SPQ ${SPQ}`);
const contract = [
  '供方：',
  '需方：',
  '',
  '一、产品名称、型号、数量与单价',
  '二、质量要求与验收标准',
  '三、交货方式与期限',
  '四、付款方式',
  '五、违约责任',
  '',
  '供方盖章：　　　　　　　　需方盖章：',
];

/** Seeded when the disk is first read. */
const seeded = kept(() => ({ done: false }));
function archiveOf(server: Server) {
  const { archive } = server;
  if (!seeded(server).done) {
    // Set before the files are stored, so that later calls don't store them a second time.
    seeded(server).done = true;
    const about = { time: `${later(now(), -20)} 15:12:00`, user: staff[0].name };
    // Content is passed as a function, so a document is made when somebody reads it and not while
    // seeding.
    const put = (folder: string, name: string, content: () => Buffer) =>
      archive.store({ ...about, bill: billOf(folder), name, content });
    put('0', '员工手册.pdf', () => pdf(['员工手册', ...handbook]));
    put('1', '电源芯片选型.pdf', () => pdf(['电源芯片选型', ...choices]));
    put('2', '采购合同模板.pdf', () => pdf(['采购合同', ...contract]));
    put('2', '销售合同模板.pdf', () => pdf(['销售合同', ...contract]));
    put('3', '来料外观.png', () => photo(3));
  }
  return archive;
}

/** Folders by their numbers, of which none is given out twice. */
const numbers = kept(() => ({ last: 0 }));

/**
 * The folder's own number comes first, then those of its descendants. The recursion ends because a
 * folder gets its parent when it is added and keeps it, so no circle can form.
 */
const below = (all: Folder[], id: string): string[] => [
  id,
  ...all.filter(({ parentid }) => parentid === id).flatMap(({ BillID }) => below(all, BillID)),
];

function folderOf(server: Server, id: string) {
  // For the top this is true and not a Folder. The callers here use only the throw, not the
  // result.
  const folder = id === '0' || folders(server).find(({ BillID }) => BillID === id);
  if (!folder) throw new Error('文件夹不存在，可能已被删除');
  return folder;
}

/** A name that an address can hold, and that isn't empty. */
function nameOf(name = '') {
  if (!name.trim()) throw new Error('名称不能为空');
  if (/[\\/:*?"<>|]/.test(name)) throw new Error('名称不能包含 \\ / : * ? " < > |');
  return name.trim();
}

function fileOf({ server, fields }: Call) {
  // Form fields are text, so the number is turned into text before it is compared.
  const [file] = archiveOf(server).find(({ id }) => String(id) === fields.id);
  if (!file) throw new Error('文件不存在');
  return file;
}

const done =
  (act: (call: Call) => void): Handler =>
  (call) => {
    act(call);
    return { Msg: '操作成功' };
  };

export const handlers: Handlers = {
  /** A search goes through the folders below, too. */
  'oa/CloudDisk.ashx?action=List_Folder'({ server, fields: { parentid = '0', KeyName = '' } }) {
    folderOf(server, parentid);
    // Without a search word only the folder itself is listed. With one, a search in '1' that
    // contains 'n1' covers both.
    const places = KeyName ? below(folders(server), parentid) : [parentid];
    const bills = new Set<StoredFile['bill']>(places.map(billOf));
    const files = archiveOf(server).find(({ bill, name }) => bills.has(bill) && holds(name, KeyName));
    // Folders come before files. Size has to run a file's content to measure it, and is 0 for a
    // file without content.
    return {
      rows: [
        ...folders(server)
          .filter((folder) => places.includes(folder.parentid) && holds(folder.Name, KeyName))
          .map((folder) => ({ ...folder, DiskType: 'directory' })),
        ...files.map((file) => ({
          id: file.id,
          FileName: file.name,
          Path: pathOf(file).replace(/^\w+\//, ''),
          CreateTime: file.time,
          Size: file.content?.().length ?? 0,
        })),
      ],
    };
  },
  'oa/CloudDisk.ashx?action=Add_Folder': done(({ server, fields: { BillID, Name, parentid } }) => {
    const all = folders(server);
    const old = all.find((folder) => folder.BillID === BillID);
    // An existing folder only gets a new name; the parent that was sent is ignored.
    if (old) old.Name = nameOf(Name);
    else {
      folderOf(server, parentid);
      // The letter keeps new numbers apart from the seeded '1' to '3', and the counter doesn't
      // fall back when folders go. It moves before the name is checked, so after a refused name
      // 'n1' is skipped and the next folder is 'n2'.
      const id = `n${++numbers(server).last}`;
      all.push({ BillID: id, Name: nameOf(Name), parentid, CreateTime: now() });
    }
  }),
  'oa/CloudDisk.ashx?action=Save_FilesName': done((call) => {
    fileOf(call).name = nameOf(call.fields.FileName);
  }),
  'oa/CloudDisk.ashx?action=Delete_Folder': done(({ server, fields }) => {
    const all = folders(server);
    // Worked out while the folders are still in the list, as below finds descendants through it.
    const gone = below(all, fields.BillID);
    for (const file of archiveOf(server).find(({ bill }) => gone.some((id) => bill === billOf(id)))) {
      // No folder has the number 'deleted', so folderOf refuses to list it.
      file.bill = billOf('deleted');
    }
    // Emptied and refilled in place, because the kept array itself is what the other handlers
    // read.
    all.splice(0, all.length, ...all.filter(({ BillID }) => !gone.includes(BillID)));
  }),
  'oa/CloudDisk.ashx?action=Delete_Files': done((call) => {
    fileOf(call).bill = billOf('deleted');
  }),
  'uploader/uploader_CloudDisk.ashx': done(({ server, fields, files, user }) => {
    // Checked before anything is stored, so an upload to a missing folder leaves no files behind.
    folderOf(server, fields.FolderID);
    for (const { name, content } of files) {
      archiveOf(server).store({
        bill: billOf(fields.FolderID),
        name,
        content: () => content,
        time: now(),
        user: user.name,
      });
    }
  }),
};
