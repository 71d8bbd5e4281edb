import { partPictures, pathOf } from '../archive';
import { now } from '../company/calendar';
import type { Call, Handlers } from '../engine/server';

function pictures({ query: { PartNo = '' }, server: { archive } }: Call) {
  const asked = partPictures(PartNo.trim()).toLowerCase();
  return archive
    .find(({ bill }) => String(bill).toLowerCase().startsWith(asked))
    .sort((a, b) => b.time.localeCompare(a.time))
    .map((file) => ({
      id: file.id,
      file: pathOf(file),
      PartNo: String(file.bill).slice(partPictures('').length),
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
