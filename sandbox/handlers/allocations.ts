/*
 * Hands out approved sales order lines to buyers. Each allocation is a FenPei bill whose head
 * carries the line's id and quantity, while the line's NeedQty holds what is still to be handed
 * out. Allocating moves a quantity from NeedQty into a new bill and deleting moves it back, so the
 * two handlers must stay mirror images of each other.
 */
import { staff } from '../company/staff';
import { criteriaOf } from '../engine/criteria';
import { lineList, page } from '../engine/lists';
import type { Call, Handlers } from '../engine/server';

const allocationsOf = ({ server: { company } }: Call, line: string | number) =>
  company.bills.filter((bill) => bill.page === 'FenPei' && String(bill.head.line) === String(line));

/** A line of a sales order, with its order. */
function lineOf({ server: { company } }: Call, id: string | number) {
  for (const order of company.bills) {
    const line = order.page === 'XiaoShou' && order.lines.find((one) => String(one.id) === String(id));
    if (line) return { order, line };
  }
  throw new Error('订单明细不存在');
}

export const handlers: Handlers = {
  'dingdan/fenpei.ashx?action=List_Detail'(call) {
    const { fenpei, nofenpei } = criteriaOf(call.fields);
    // A Map keeps the last entry for a key, so a line shared by several buyers shows the one whose
    // allocation comes last in the company's bills.
    const buyers = new Map(
      call.server.company.bills
        .filter((bill) => bill.page === 'FenPei')
        .map(({ head }) => [head.line, head.UserName]),
    );
    return lineList('XiaoShou', {
      of: ({ states }) => states.has('approved'),
      line: ({ id }) => (!fenpei || buyers.has(id)) && (!nofenpei || !buyers.has(id)),
      row: (_, line) => ({ FenPeiUser: buyers.get(line!.id) ?? '' }),
    })(call);
  },
  'dingdan/fenpei.ashx?action=FenPei'(call) {
    const { UserID, id, FenPeiQty } = call.query;
    const buyer = staff.find((person) => String(person.id) === UserID);
    if (!buyer) throw new Error('采购员不存在');
    const { order, line } = lineOf(call, id);
    // Without FenPeiQty the whole remainder goes to the buyer; with NeedQty 100 and FenPeiQty 30,
    // 70 stay open.
    const quantity = FenPeiQty ? Number(FenPeiQty) : Number(line.NeedQty);
    // The condition is negated as a whole so that NaN, for which both comparisons are false, is
    // refused too. Nothing has been changed up to here.
    if (!(quantity > 0 && quantity <= Number(line.NeedQty))) throw new Error('分配数量超出待分配量');
    line.NeedQty = Number(line.NeedQty) - quantity;
    const { CurrencyID, Tax } = order.head;
    const head = { line: line.id, UserName: buyer.name, FenPeiQty: quantity, CurrencyID, DC: line.DC, Tax };
    call.server.company.add('FenPei', {
      party: order.party,
      owner: order.owner,
      head: { ...head, FenPei_UserId: call.user.name },
    });
    return { Msg: '分配成功' };
  },
  'dingdan/fenpei.ashx?action=FenPei_BH': (call) =>
    page(
      allocationsOf(call, call.query.para).map(({ head }) => head),
      call.query,
    ),
  'dingdan/fenpei.ashx?action=Delete'(call) {
    const allocation = call.server.company.find('FenPei', call.query.id);
    if (!allocation) throw new Error('分配记录不存在');
    // Throws when the order line is gone, before the quantity or the allocation is touched.
    const { line } = lineOf(call, allocation.head.line);
    line.NeedQty = Number(line.NeedQty) + Number(allocation.head.FenPeiQty);
    call.server.company.remove(allocation);
    return { Msg: '取消成功' };
  },
};
