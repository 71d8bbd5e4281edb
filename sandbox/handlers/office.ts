import { isWorkday, later, now } from '../company/calendar';
import { posts, staff } from '../company/staff';
import { kept } from '../engine/kept';
import { page } from '../engine/lists';
import type { Call, Handler, Handlers } from '../engine/server';
import type { Fields } from '../engine/types';

/** Kept as the app writes them: texts as JSON. */
interface Written {
  BillID: string;
  UserId: string;
  UserName: string;
  CreateTime: string;
  fields: Record<string, string>;
  comments: Fields[];
  /** Ids of those who have read it, without its writer. */
  readers: Set<number>;
}

let ids = 0;

const written = (by: Call['user'], fields: Record<string, string>, CreateTime = now()): Written => ({
  BillID: String(++ids),
  UserId: String(by.id),
  UserName: by.name,
  CreateTime,
  fields,
  comments: [],
  readers: new Set(),
});

const json = (fields: Record<string, string>) =>
  Object.fromEntries(Object.entries(fields).map(([key, text]) => [key, JSON.stringify(text)]));

/** What has been done and comes next, by department. */
const said: Record<number, [string, string][]> = {
  12: [
    ['<p>跟进了<b>三家客户</b>的报价，其中一家已确认订单。</p>', '催样品回签，整理下周交期。'],
    ['拜访客户一家，送样两款，等待测试结果。', '回访上月成交客户，更新预测。'],
  ],
  14: [
    ['核对了在途订单，交期 <3天 的全部到货。', '与供应商确认尾数批次。'],
    ['<ul><li>完成三家供应商比价</li><li>更新库存报价</li></ul>', '跟催延期的两张订单。'],
  ],
  15: [
    ['出货全部按时交快递，退货一单已入待检仓。', '整理A区货架，补打库位标签。'],
    ['收货验货完成，破损一箱已拍照上报。', '盘点贴片料。'],
  ],
  16: [
    ['<ul><li>完成客户对账</li><li>登记银行回单</li></ul>', '催收逾期货款，准备月结付款。'],
    ['开票申请已处理完毕，认证进项发票。', '核对供应商对账单。'],
  ],
};

const colleagues = staff.filter(({ userNo }) => !(userNo in posts));

/** Colleagues have reported to the manager lately. Whoever logs in under his role's name writes his reports himself. */
const reports = (daysBetween: number) =>
  kept((): Written[] =>
    colleagues.flatMap((person, place) =>
      [0, 1, 2].map((back) => {
        const texts = said[person.department] ?? said[12];
        const [Content, Content_Next] = texts[(place + back) % texts.length];
        const Help = (place + back) % 4 ? '' : '请协助确认账期。';
        const others = { ToUserId: String(staff[0].id), CopyUserId: '' };
        const fields = { ...json({ Content, Content_Next, Help }), ...others };
        const day = back ? workdayBefore(later(now(), -back * daysBetween)) : now().slice(0, 10);
        const time = `${day} 17:${10 + place}:00`;
        const report = written(person, fields, time < now() ? time : now());
        // Those of today are still to be read.
        if (back) report.readers.add(staff[0].id);
        return report;
      }),
    ),
  );

/** The date itself, if the office was open. */
const workdayBefore = (date: string): string => (isWorkday(date) ? date : workdayBefore(later(date, -1)));

/** A report is its writer's, and theirs to whom it is addressed. */
const concerns = ({ UserId, fields: { ToUserId = '', CopyUserId = '' } }: Written, { id }: Call['user']) =>
  [UserId, ...ToUserId.split(','), ...CopyUserId.split(',')].includes(String(id));

/** Nobody changes what somebody else has written. */
function ownOf({ id }: Call['user'], found: Written): Written {
  if (found.UserId !== String(id)) throw new Error(`这是${found.UserName}写的，您不能修改`);
  return found;
}

const rowOf = ({ fields, readers, ...about }: Written) => ({
  ...about,
  ...fields,
  readCount: readers.size,
});

function handlersOf(suffix: string, all: ReturnType<typeof reports>): Handlers {
  const one = ({ server, query, user }: Call) => {
    const found = all(server).find((report) => report.BillID === query.BillID && concerns(report, user));
    if (!found) throw new Error('汇报不存在');
    return found;
  };
  const path = (action: string) => `oa/work.ashx?action=${action}`;
  return {
    [path(`List${suffix}`)]: ({ server, query, user }) => {
      const { StartBillDate = '', EndBillDate = '' } = query;
      const found = all(server).filter((report) => {
        const day = report.CreateTime.slice(0, 10);
        return concerns(report, user) && day >= StartBillDate && (!EndBillDate || day <= EndBillDate);
      });
      found.sort((a, b) => b.CreateTime.localeCompare(a.CreateTime));
      return page(found, query, rowOf);
    },
    [path(`View${suffix}`)]: (call) => {
      const report = one(call);
      if (report.UserId !== String(call.user.id)) report.readers.add(call.user.id);
      return rowOf(report);
    },
    [path(`Save${suffix}`)]: (call) => {
      const { appCookie, ...fields } = call.fields;
      if (!(fields.Content ?? '').replace(/<[^>]*>|["\s]/g, '')) throw new Error('请填写汇报内容');
      if (!fields.ToUserId) throw new Error('请选择汇报给谁');
      if (call.query.BillID) ownOf(call.user, one(call)).fields = fields;
      else all(call.server).push(written(call.user, fields));
      return { Msg: '保存成功' };
    },
    [path(`List${suffix}_Reply`)]: (call) => ({ rows: one(call).comments }),
    [path(`Save${suffix}_Reply`)]: (call) => {
      const { comments } = one(call);
      const { Content } = call.query;
      comments.push({ id: comments.length + 1, UserName: call.user.name, CreateTime: now(), Content });
      return { Msg: '保存成功' };
    },
  };
}

const notices = kept((): Written[] =>
  [
    ['元旦放假安排', '1月1日放假一天，仓库照常收货。'],
    ['年终盘点', '12月31日盘点，当天停止出货。'],
    ['客户对账提醒', '请各业务员在月底前完成对账。'],
  ].map(([Title, Content], place) =>
    written(staff[0], { Title, Content }, `${later(now(), 2 * place - 7)} 09:2${place}:00`),
  ),
);

const onNotice =
  (act: (all: Written[], place: number, call: Call) => object): Handler =>
  (call) => {
    const all = notices(call.server);
    const place = all.findIndex(({ BillID }) => BillID === call.fields.BillID);
    if (place < 0) throw new Error('公告不存在');
    return act(all, place, call);
  };

export const handlers: Handlers = {
  ...handlersOf('', reports(1)),
  ...handlersOf('_Week', reports(7)),
  ...handlersOf('_Month', reports(30)),
  'oa/Notice.ashx?action=List': ({ server, query }) => page([...notices(server)].reverse(), query, rowOf),
  'oa/Notice.ashx?action=View': onNotice((all, place) => rowOf(all[place])),
  'oa/Notice.ashx?action=Delete': onNotice((all, place, { user }) => {
    all.splice(all.indexOf(ownOf(user, all[place])), 1);
    return { Msg: '删除成功' };
  }),
  'oa/Notice.ashx?action=Save'(call) {
    const { appCookie, BillID, ...fields } = call.fields;
    if (!fields.Title?.trim() || !fields.Content?.trim()) throw new Error('请填写公告标题和内容');
    if (!BillID) notices(call.server).push(written(call.user, fields));
    else onNotice((all, place) => Object.assign(ownOf(call.user, all[place]), { fields }))(call);
    return { Msg: '保存成功' };
  },
};
