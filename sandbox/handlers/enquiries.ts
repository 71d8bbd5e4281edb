/*
 * Lets buyers look through enquiry lines, read the replies to them and add their own. A request
 * first turns enquiries into pairs of a document and one of its lines, by number through find or
 * by criteria through wanted. Replies are kept per server in a map by line, and the first read of
 * a line fills its entry, with a generated offer or with nothing. Lists ask hasReply instead,
 * which uses the entry if there is one and otherwise predicts what it would hold. Save puts the
 * user's reply in front of that same entry.
 */
import { now } from '../company/calendar';
import { money, rates, unitPrice } from '../company/money';
import { suppliers, supplierTypes } from '../company/parties';
import { Random, seedOf } from '../company/random';
import { staff } from '../company/staff';
import { documentTypes } from '../engine/catalogue';
import { criteriaOf, select } from '../engine/criteria';
import { kept } from '../engine/kept';
import { page } from '../engine/lists';
import type { Call, Handlers, Server } from '../engine/server';
import type { Bill, Fields } from '../engine/types';

interface Asked {
  bill: Bill;
  line: Fields;
}

const asked = ({ company }: Server): Asked[] =>
  company.bills
    .filter((bill) => bill.page === 'Enquiry')
    .flatMap((bill) => bill.lines.map((line) => ({ bill, line })));

const find = (server: Server, id: string): Asked => {
  // The number comes from the request as text, hence the comparison as text.
  const found = asked(server).find(({ line }) => String(line.id) === id);
  if (!found) throw new Error('询价明细不存在');
  return found;
};

/** What a buyer offers for a line, as suppliers sell the part. */
function offer({ bill, line }: Asked): Fields {
  // Seeded by the line, so the same line gets the same offer each time. The draws share one
  // sequence: adding or moving one changes the values drawn after it.
  const random = new Random(seedOf(`offer ${line.id}`));
  const supplier = suppliers.find(({ CompanyName }) => CompanyName === line.Supplier)!;
  const price = Number(line.InPrice) * random.between(0.98, 1.05);
  const tax = supplier.currency === 'RMB' ? 13 : 0;
  const profit = random.whole(8, 25);
  // At a price of 10 for 1000 pieces with 13 tax, InPriceTax is 11.3 and Amount 11300. A profit of
  // 20 makes QuotePrice 12, reckoned from the price without tax.
  return {
    ...line,
    id: Number(line.id) * 10 + 1,
    CaiGouBJDetail: line.id,
    UserName: supplier.owner.name,
    Supplier: supplier.CompanyName,
    CurrencyID: supplier.currency,
    InPrice: unitPrice(price),
    InPriceTax: unitPrice(price * (1 + tax / 100)),
    InPrice2: unitPrice(price * 0.97),
    InPrice3: '',
    Amount: money(Number(line.Qty) * price * (1 + tax / 100)),
    Tax: tax,
    Profit: profit,
    QuotePrice: unitPrice(price * (1 + profit / 100)),
    MOQ: line.SPQLow,
    Descr2: '',
    CreateTime: bill.head.CreateTime,
    LevelCode: random.pick(['A', 'B', 'C']),
    CompanyType: random.pick(supplierTypes),
  };
}

/** A quotation may go out before each of its lines has been answered. */
const isAnswered = ({ bill, line }: Asked) =>
  bill.states.has('quoted') && new Random(seedOf(`answer ${line.id}`)).chance(0.7);

/** Replies by the line that they answer, newest first. */
const repliesOf = kept(() => new Map<string, Fields[]>());

function repliesTo(server: Server, { bill, line }: Asked): Fields[] {
  const replies = repliesOf(server);
  const id = String(line.id);
  // An empty list is stored too. It marks the line as looked up, and hasReply then reads its
  // length of 0 as no reply.
  if (!replies.has(id)) replies.set(id, isAnswered({ bill, line }) ? [offer({ bill, line })] : []);
  // The stored array itself, not a copy: Save relies on this when it adds to it.
  return replies.get(id)!;
}

/** Thousands of lines are looked through: their offers are made when somebody reads them. */
const hasReply = (server: Server, { bill, line }: Asked) =>
  repliesOf(server).get(String(line.id))?.length ?? isAnswered({ bill, line });

const rowOf = (server: Server, { bill, line }: Asked): Fields => ({
  ...line,
  HuiFu: hasReply(server, { bill, line }) ? (Number(line.id) % 9 ? '1' : '-1') : '0',
  // A few were withdrawn before anybody answered.
  HideTrindex: Number(line.id) % 31 ? '' : '1',
  PENO: bill.head.PENO,
  EnquiryUser: bill.owner.name,
  UserName: line.InPurchaserID,
  TargetPrice: line.UPNoTax,
  CurrencyID: bill.head.CurrencyID,
  Tax: bill.head.Tax,
  Descr2: '',
  ImpValueF: bill.head.ImpValueF,
  CreateTime: bill.head.CreateTime,
  CusType: bill.party.type,
});

/** The lines that the user's criteria ask for. Buyers answer for each other. */
function wanted({ server, fields, user }: Call): Asked[] {
  // These three are taken out because they are tested below, line by line; select gets the
  // remaining criteria. With baojia and nobaojia both set, nothing passes. onlyself accepts the
  // line's buyer as well as the enquiry's owner, both by name.
  const { baojia, nobaojia, onlyself, ...criteria } = criteriaOf(fields);
  const bills = server.company.bills.filter((bill) => bill.page === 'Enquiry');
  return select(documentTypes.Enquiry, bills, criteria, user)
    .flatMap(({ bill, lines }) => lines.map((line) => ({ bill, line })))
    .filter(
      (one) =>
        (!baojia || hasReply(server, one)) &&
        (!nobaojia || !hasReply(server, one)) &&
        (!onlyself || [one.line.InPurchaserID, one.bill.owner.name].includes(user.name)),
    );
}

export const handlers: Handlers = {
  'innerEnquiry/caigoubj.ashx?action=List_Detail': (call) =>
    page(wanted(call), call.query, (one) => rowOf(call.server, one)),
  'innerEnquiry/caigoubj.ashx?action=CaiGouBJ_HuiFu': ({ server, query }) =>
    page(repliesTo(server, find(server, query.para)), query),
  'innerEnquiry/caigoubj.ashx?action=HuiFu': ({ query }) => ({ BillID: query.id, Msg: '发送成功' }),
  'innerEnquiry/caigoubj.ashx?action=Get_HuiFu': ({ server, query, user }) => {
    const { bill, line } = find(server, query.id);
    // Two parts: the head with its defaults, and a list of the one line, its price fields emptied
    // for the buyer to fill in.
    return [
      {
        CaiGouBJDetail: line.id,
        UserName: bill.owner.id,
        UserName_text: bill.owner.name,
        OwnerID: user.id,
        OwnerID_text: user.name,
        TaiTouID: bill.house.TaiTouID,
        TaiTouID_text: bill.head.TaiTouID_text,
        PingTaiID: bill.house.PingTaiID,
        PingTaiID_text: bill.head.PingTaiID_text,
        CurrencyID: 'RMB',
        ExchangeRate: unitPrice(rates.RMB),
        Tax: '13',
      },
      [{ ...line, EnquiryQty: line.Qty, InPrice: '', InPriceTax: '', Amount: '', Profit: '', MOQ: '' }],
    ];
  },
  'innerEnquiry/caigoubj.ashx?action=Save': ({ server, fields, user }) => {
    const sent = Object.fromEntries(
      Object.entries(fields).flatMap(([name, value]) => {
        // 'TopData[InPrice]' becomes InPrice. Fields without that wrapping, such as id, are
        // dropped from sent and read from fields directly.
        const key = /^TopData\[(\w+)\]$/.exec(name)?.[1];
        return key ? [[key, value]] : [];
      }),
    );
    // One of the two prices is enough. Missing, empty and '0' all count as not filled in.
    if (!Number(sent.InPrice) && !Number(sent.InPriceTax)) throw new Error('请填写供方价格');
    const line = find(server, fields.id);
    // Fetched before the new reply is added, so that a generated offer takes its place first and
    // stays below it.
    const replies = repliesTo(server, line);
    replies.unshift({
      ...sent,
      Type: line.line.Type,
      id: Number(fields.id) * 10 + replies.length + 1,
      CaiGouBJDetail: fields.id,
      UserName: user.name,
      Supplier: sent.CompanyName ?? '',
      CreateTime: now(),
    });
    // The answer names the enquiry's owner as the one to be told, and not the buyer who has
    // replied.
    const asker = staff.find(({ id }) => id === line.bill.owner.id)!;
    return {
      BillID: line.bill.id,
      MsgUserID: asker.id,
      MsgUserName: asker.name,
      MsgText: `${user.name}已回复${line.line.PartNo}的询价`,
    };
  },
};
