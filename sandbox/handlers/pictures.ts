import { partPictures, pathOf, type StoredFile } from '../archive';
import { now } from '../company/calendar';
import { holds } from '../engine/criteria';
import type { Call, Handlers, Server } from '../engine/server';

const library = partPictures('');

/** The part that a file shows: a picture of the library, or one that was taken of the stock. */
function partIn({ company }: Server, { bill }: StoredFile): string | undefined {
  if (typeof bill === 'string') return bill.startsWith(library) ? bill.slice(library.length) : undefined;
  const record = company.get(String(bill));
  return record?.page === 'Stock' || record?.page === 'ProductID' ? String(record.head.PartNo) : undefined;
}

function pictures({ query, server }: Call) {
  const asked = query.PartNo ?? '';
  return server.archive
    .find(() => true)
    .flatMap((file) => {
      const PartNo = partIn(server, file);
      return PartNo !== undefined && holds(PartNo, asked) ? [{ file, PartNo }] : [];
    })
    .sort((one, other) => other.file.time.localeCompare(one.file.time))
    .map(({ file, PartNo }) => ({
      id: file.id,
      file: pathOf(file),
      PartNo,
      CreateTime: file.time,
      UserId: file.user,
    }));
}
const list = (call: Call) => ({ rows: pictures(call) });

export const handlers: Handlers = {
  'stock/stock_image_ori.ashx?action=List': list,
  'search/stock_image_ori.ashx?action=List': list,
  'search/stock_image_ori.ashx?action=Count': (call) => ({ Count: String(pictures(call).length) }),
  'uploader/uploader_stock_partno.ashx'({ fields: { PartNo = '' }, files, user, server: { archive } }) {
    if (!PartNo.trim()) throw new Error('型号不能为空');
    const about = { bill: partPictures(PartNo.trim()), time: now(), user: user.name };
    for (const { name, content } of files) archive.store({ ...about, name, content: () => content });
    return { Msg: '上传成功' };
  },
};
