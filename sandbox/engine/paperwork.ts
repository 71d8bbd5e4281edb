import { partPictures, type StoredFile } from '../archive';
import { parts } from '../company/parts';
import { pdf, photo, video } from '../company/samples';
import type { Bill } from './types';

/** Attachments and pictures of lines that many of the documents begin with. */
export function paperworkOf(bills: Bill[]): StoredFile[] {
  const files: StoredFile[] = parts.flatMap(({ PartNo }, place) =>
    [1, 2, 3, 4, 5].map((count) => ({
      id: 5 * place + count,
      bill: partPictures(PartNo),
      name: `${PartNo.replace('/', '-')}_${count}.png`,
      content: () => photo(place + count),
      time: bills[(place * 5 + count) * 3].written,
      user: bills[place].owner.name,
    })),
  );
  for (const { id, lines, head, page, written: time } of bills) {
    if (!lines.length) continue;
    const store = (name: string, content?: () => Buffer, line?: string) =>
      files.push({
        id: files.length + 1,
        bill: id,
        line,
        name,
        content,
        time,
        user: String(head.UserId_text),
      });
    const paper = () =>
      pdf([`No. ${head.PENO}`, `Date ${head.PEDate}`, `Total ${head.CurrencyID} ${head.SubTotalAddTax}`]);
    if (id % 2 === 0) {
      const name = page === 'XiaoShou' || page === 'CaiGouDD' ? '合同' : '送货单';
      store(`${name}${head.PENO}.pdf`, paper);
    }
    if (id % 3 === 0) store('签收照片.png', () => photo(id));
    if (id % 5 === 0) store('开箱视频.mp4', video);
    if (id % 7 === 0) store('旧版图纸.pdf');
    // Names that break an address which isn't encoded.
    if (id % 11 === 0) store('补充协议 50%订金 #2.pdf', paper);
    if (id % 4 === 0) {
      const goods = lines.filter((line) => line.PartNo);
      goods.slice(0, 2).forEach((line, index) => {
        const name = `${line.PartNo}.png`.replace('/', '-');
        line.imageid = String(store(name, () => photo(id + index), String(line.id)));
      });
    }
  }
  return files;
}
