import { kindOf, pathOf, type StoredFile } from '../archive';
import { now } from '../company/calendar';
import { documentTypes } from '../engine/catalogue';
import { billOf } from '../engine/company';
import type { Call, Handler, Handlers } from '../engine/server';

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

/** What has files, though the company knows it by other handlers. */
const others = ['Task_Plan'];

function ownerOf(call: Call): StoredFile['bill'] | undefined {
  const { BillPage, id, BillID = id } = { ...call.fields, ...call.query };
  if (others.includes(BillPage)) return `${BillPage}/${BillID}`;
  return documentTypes[BillPage] && billOf(call)?.id;
}

const filesOf = (call: Call, kind: 'attachmentsOf' | 'picturesOf') => {
  const owner = ownerOf(call);
  return owner ? call.server.archive[kind](owner) : [];
};

/** Takes files for a document or record, or pictures for what `id` names: a line, or a record without lines. */
const upload: Handler = (call) => {
  const owner = ownerOf(call);
  if (!owner) throw new Error('单据不存在，照片未上传');
  const { id } = call.fields;
  const line = billOf(call)?.lines.find((one) => String(one.id) === id);
  const stored = call.files.map(({ name, content }) =>
    call.server.archive.store({
      bill: owner,
      line: line || String(owner) === id ? id : undefined,
      name,
      content: () => content,
      time: now(),
      user: call.user.name,
    }),
  );
  // A line goes by its first picture.
  if (line && stored.length && !Number(line.imageid)) line.imageid = String(stored[0].id);
  return { Msg: '上传成功', rows: stored.map(attachment) };
};

export const handlers: Handlers = {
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
};
