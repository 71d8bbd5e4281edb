import { pathOf } from '../archive';
import { later, now } from '../company/calendar';
import { pdf, photo } from '../company/samples';
import { staff } from '../company/staff';
import { holds } from '../engine/criteria';
import { kept } from '../engine/kept';
import type { Call, Handler, Handlers, Server } from '../engine/server';

interface Folder {
  BillID: string;
  Name: string;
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

/** Seeded when the disk is first read. */
const seeded = kept(() => ({ done: false }));
function archiveOf(server: Server) {
  const { archive } = server;
  if (!seeded(server).done) {
    seeded(server).done = true;
    const about = { time: `${later(now(), -20)} 15:12:00`, user: staff[0].name };
    const put = (folder: string, name: string, content: () => Buffer) =>
      archive.store({ ...about, bill: billOf(folder), name, content });
    put('0', '员工手册.pdf', () => pdf(['员工手册']));
    put('1', '电源芯片选型.pdf', () => pdf(['电源芯片选型']));
    put('2', '采购合同模板.pdf', () => pdf(['采购合同']));
    put('2', '销售合同模板.pdf', () => pdf(['销售合同']));
    put('3', '来料外观.png', () => photo(3));
  }
  return archive;
}

function fileOf({ server, fields }: Call) {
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
  'oa/CloudDisk.ashx?action=List_Folder'({ server, fields: { parentid = '0', KeyName = '' } }) {
    const files = archiveOf(server).find(
      ({ bill, name }) => bill === billOf(parentid) && holds(name, KeyName),
    );
    return {
      rows: [
        ...folders(server)
          .filter((folder) => folder.parentid === parentid && holds(folder.Name, KeyName))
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
    if (old) old.Name = Name;
    else all.push({ BillID: `n${all.length + 1}`, Name, parentid, CreateTime: now() });
  }),
  'oa/CloudDisk.ashx?action=Save_FilesName': done((call) => {
    fileOf(call).name = call.fields.FileName;
  }),
  'oa/CloudDisk.ashx?action=Delete_Folder': done(({ server, fields }) => {
    const all = folders(server);
    all.splice(0, all.length, ...all.filter(({ BillID }) => BillID !== fields.BillID));
  }),
  'oa/CloudDisk.ashx?action=Delete_Files': done((call) => {
    fileOf(call).bill = billOf('deleted');
  }),
  'uploader/uploader_CloudDisk.ashx': done(({ server, fields, files, user }) => {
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
