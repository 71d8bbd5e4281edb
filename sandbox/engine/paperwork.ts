import { partPictures, type StoredFile } from '../archive';
import { parts } from '../company/parts';
import { pdf, photo, video } from '../company/samples';
import { companies } from '../company/staff';
import { documentTypes } from './catalogue';
import { isMoney } from './forms';
import type { Bill } from './types';

/** The paper that comes with a document, where it isn't called after its type. */
const papers: Record<string, string> = {
  XiaoShou: '销售合同',
  CaiGouDD: '采购合同',
  ChuHuoDan: '送货单',
  RuKu: '送货单',
  RuKuTZ: '送货单',
  ShouKuan: '银行回单',
  FuKuan: '银行回单',
  YuShou: '银行回单',
  YuFu: '银行回单',
  QiTaZC: '银行回单',
  QiTaSR: '银行回单',
  XSFaPiao: '增值税发票',
  CGFaPiao: '增值税发票',
};
const contracts = ['XiaoShou', 'CaiGouDD'];
/** Whose goods somebody has had in his hands. */
const deliveries = ['ChuHuoDan', 'RuKu', 'RuKuTZ', 'XSTuiHuo', 'TuiHuo', 'ZhiJian'];
/** Most lines that a page has room for. */
const LINES = 24;

const terms = [
  '一、产品均为原厂原装正品，包装完好，批号以实际到货为准。',
  '二、需方收货后七个工作日内验收，逾期未提出异议视为合格。',
  '三、供方逾期交货的，每日按未交货金额的千分之一支付违约金。',
  '四、本合同一式两份，双方盖章后生效，传真件与原件具有同等效力。',
];

function paperOf(name: string, { page, party, head, lines, house }: Bill): string[] {
  const own = companies.find(({ id }) => id === house.CompanyID)!.company;
  const [supplier, customer] = party.kind === 'cus' ? [own, party.CompanyName] : [party.CompanyName, own];
  const goods = lines.slice(0, LINES).map((line, place) => {
    const { PartNo, Brand, Qty, Descr, SZType, SRType, Amount } = line;
    const what = PartNo ? `${PartNo}  ${Brand}  ${Qty} PCS` : (SZType ?? SRType ?? Descr ?? '');
    return `${place + 1}.  ${what}${deliveries.includes(page) ? '' : `  ${head.CurrencyID} ${Amount}`}`;
  });
  if (lines.length > LINES) goods.push(`……共 ${lines.length} 项，详见清单`);
  return [
    name,
    `编号：${head.PENO}    日期：${head.PEDate}`,
    `供方：${supplier}`,
    `需方：${customer}`,
    '',
    ...goods,
    '',
    ...(deliveries.includes(page) ? [] : [`合计：${head.CurrencyID} ${head.SubTotalAddTax}`]),
    ...(contracts.includes(page) ? [`付款方式：${head.PayMethod}`, '', ...terms] : []),
  ];
}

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
  for (const bill of bills) {
    const { id, lines, head, page, written: time } = bill;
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
    const name = papers[page] ?? documentTypes[page].name;
    if (id % 2 === 0) store(`${name}${head.PENO}.pdf`, () => pdf(paperOf(name, bill)));
    if (deliveries.includes(page)) {
      if (id % 3 === 0) store('签收照片.png', () => photo(id));
      if (id % 5 === 0) store('开箱视频.mp4', video);
    }
    if (contracts.includes(page)) {
      if (id % 3 === 0) store('合同签字页.png', () => photo(id));
      if (id % 7 === 0) store('旧版图纸.pdf');
      // Names that break an address which isn't encoded.
      const more = '补充协议 50%订金 #2';
      if (id % 11 === 0) store(`${more}.pdf`, () => pdf(paperOf(more, bill)));
    }
    if (id % 4 === 0 && !isMoney(page)) {
      const goods = lines.filter((line) => line.PartNo);
      goods.slice(0, 2).forEach((line, index) => {
        const name = `${line.PartNo}.png`.replace('/', '-');
        line.imageid = String(store(name, () => photo(id + index), String(line.id)));
      });
    }
  }
  return files;
}
