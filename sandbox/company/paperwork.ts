/*
 * Gives documents attachments by the remainders of their id, so the same ids get the same papers:
 * 20 gets a PDF, a video and pictures for its first two lines. Contents are stored as functions
 * and made when the archive asks for them.
 */
import type { Archive } from '../archive';
import type { Bill } from '../documents/types';
import { pdf, photo, video } from './samples';

/** Puts attachments and pictures of lines to many of the documents. */
export function addPaperwork(archive: Archive, bills: Bill[]) {
  for (const bill of bills) {
    const { id, lines, head, page, written: time } = bill;
    const about = { bill: id, time, user: String(head.UserId_text) };
    const paper = () =>
      pdf([`No. ${head.PENO}`, `Date ${head.PEDate}`, `Total ${head.CurrencyID} ${head.SubTotalAddTax}`]);
    if (id % 2 === 0) {
      const name = page === 'XiaoShou' || page === 'CaiGouDD' ? '合同' : '送货单';
      archive.store({ ...about, name: `${name}${head.PENO}.pdf`, content: paper });
    }
    if (id % 3 === 0) archive.store({ ...about, name: '签收照片.png', content: () => photo(id) });
    if (id % 5 === 0) archive.store({ ...about, name: '开箱视频.mp4', content: video });
    if (id % 7 === 0) archive.store({ ...about, name: '旧版图纸.pdf' });
    // Names that break an address which isn't encoded.
    if (id % 11 === 0) archive.store({ ...about, name: '补充协议 50%订金 #2.pdf', content: paper });
    if (id % 4 === 0) {
      lines.slice(0, 2).forEach((line, index) => {
        // A slash would make the archive keep only what follows it: A/B has to become A-B.png, not
        // B.png.
        const picture = { ...about, line: String(line.id), name: `${line.PartNo}.png`.replace('/', '-') };
        // Replaces the '0' set by lineOf with the picture's number in the archive.
        line.imageid = String(archive.store({ ...picture, content: () => photo(id + index) }).id);
      });
    }
  }
}
