import { pathOf } from '../archive';
import { later, now } from '../company/calendar';
import { staff } from '../company/staff';
import { criteriaOf, holds } from '../engine/criteria';
import { kept } from '../engine/kept';
import { page } from '../engine/lists';
import type { Call, Handler, Handlers, Server } from '../engine/server';
import type { Fields } from '../engine/types';

interface Task {
  record: Record<string, string>;
  content: string;
  CreateTime: string;
  replies: Fields[];
}

const projects = ['仓库搬迁', '年终盘点', '新品推广'];
const states = ['待处理', '进行中', '已验收'];
const tags = ['普通', '紧急', '非常紧急', '较低', ''];
const work = ['核对在途订单', '更新供应商报价', '整理样品柜', '回访大客户', '跟催尾款', '打印出货标签'];

const seeds = (): Task[] =>
  Array.from({ length: 45 }, (_, place) => {
    const owner = staff[place % staff.length];
    const day = later(now(), -Math.floor(place / 3));
    const project = place % (projects.length + 1);
    return {
      record: {
        BillID: String(place + 1),
        PENO: `RW${day.slice(2).replace(/-/g, '')}${String(3 - (place % 3)).padStart(3, '0')}`,
        TaskName: `${work[place % work.length]}${place < work.length ? '' : `（第${Math.ceil(place / work.length)}次）`}`,
        State: place % 3 === 2 ? '1' : '0',
        Project: project ? String(project) : '',
        ProjectName: projects[project - 1] ?? '',
        Project_State: project ? '1' : '',
        StateName: project ? states[0] : '0',
        Tags: tags[place % tags.length],
        OwnerID: String(owner.id),
        OwnerID_text: owner.name,
        UserId: String(staff[0].id),
        UserId_text: staff[0].name,
        XieZuoUser: staff[(place + 1) % staff.length].name,
        StartBillDate: `${day} 09:30`,
        _PENO: '',
      },
      content: place % 2 ? '<p>按<b>清单</b>逐项完成</p>' : '数量 <100 的先处理',
      CreateTime: `${day} 09:00:00`,
      replies: [],
    };
  });

const tasks = kept(seeds);

function taskOf({ server, query }: Call): Task {
  const found = tasks(server).find(({ record }) => record.BillID === query.BillID);
  if (!found) throw new Error('任务不存在');
  return found;
}

const change =
  (act: (task: Task, call: Call) => void): Handler =>
  (call) => {
    act(taskOf(call), call);
    return { Msg: '保存成功' };
  };

/** The next number of today. */
function nextNumber(server: Server) {
  const start = `RW${now().slice(2, 10).replace(/-/g, '')}`;
  const taken = tasks(server).flatMap(({ record: { PENO = '' } }) =>
    PENO.startsWith(start) ? [Number(PENO.slice(start.length))] : [],
  );
  return start + String(Math.max(0, ...taken) + 1).padStart(3, '0');
}

const namesOf = (ids = '') =>
  ids
    .split(',')
    .flatMap((id) => staff.find((person) => String(person.id) === id)?.name ?? [])
    .join(',');

export const handlers: Handlers = {
  'task/task.ashx?action=List'({ server, fields, query, user }) {
    const wanted = criteriaOf(fields);
    const { States, typeValue, DetailFieldValue = '', StartBillDate, EndBillDate, OwnerTypeValue } = wanted;
    const found = tasks(server).filter(
      ({ record, CreateTime }) =>
        (!States || record.State === States.slice(-1)) &&
        (!typeValue || record.Project === typeValue) &&
        holds(record.TaskName, DetailFieldValue) &&
        (!StartBillDate || CreateTime >= StartBillDate) &&
        (!EndBillDate || CreateTime.slice(0, 10) <= EndBillDate) &&
        (!OwnerTypeValue || OwnerTypeValue.split(',').includes(record.OwnerID)) &&
        (!wanted.onlyself || record.OwnerID === String(user.id)),
    );
    return page(found, query, ({ record, CreateTime }) => ({
      ...record,
      CreateTime,
      UserName: record.OwnerID_text || record.UserId_text,
    }));
  },
  'task/task.ashx?action=Get_Count_Today': ({ server, user }) => {
    const mine = tasks(server).filter(
      ({ record }) =>
        record.State === '0' &&
        record.OwnerID === String(user.id) &&
        record.StartBillDate.startsWith(now().slice(0, 10)),
    );
    return { today: String(mine.length) };
  },
  'task/plan.ashx?action=Get_Task_Plan': (call) => taskOf(call).record,
  'task/plan_content.ashx?action=Get_Content': (call) => taskOf(call).content,
  'task/plan_files.ashx?action=Get_Files': (call) => ({
    rows: call.server.archive.attachmentsOf(`Task_Plan/${call.query.BillID}`).map((file) => ({
      id: file.id,
      FileName: file.name,
      Path: pathOf(file).replace(/^\w+\//, ''),
      Size: file.content?.().length ?? 0,
    })),
  }),
  'task/plan_message.ashx?action=Get_Message': (call) => ({ rows: taskOf(call).replies }),
  'task/plan_message.ashx?action=Save': change(({ replies }, { fields, user }) => {
    const id = Date.now();
    replies.push({ id, UserName: user.name, CreateTime: now(), Message: fields.Message });
  }),
  'task/plan_message.ashx?action=Delete'({ server, query }) {
    for (const { replies } of tasks(server)) {
      const place = replies.findIndex(({ id }) => String(id) === query.id);
      if (place >= 0) replies.splice(place, 1);
    }
    return { Msg: '删除成功' };
  },
  'task/plan_content.ashx?action=Save': change((task, { fields }) => {
    task.content = fields.Content;
  }),
  'task/plan.ashx?action=Update_Task_Plan': change(({ record }, { fields }) => {
    record.TaskName = fields.TaskName;
  }),
  'task/plan.ashx?action=Update_Task_Plan_State': change(({ record }, { fields }) => {
    record.State = fields.State;
  }),
  'task/plan.ashx?action=Update_Task_Plan_Tags': change(({ record }, { fields }) => {
    record.Tags = fields.Tags;
  }),
  'task/plan.ashx?action=Update_Task_Plan_Project': change(({ record }, { fields }) => {
    const ProjectName = projects[Number(fields.Project) - 1] ?? '';
    Object.assign(record, { Project: fields.Project, ProjectName, Project_State: '', StateName: '0' });
  }),
  'task/plan.ashx?action=Update_Task_Plan_Project_State': change(({ record }, { fields }) => {
    Object.assign(record, {
      Project_State: fields.State,
      StateName: states[Number(fields.State) - 1] ?? '0',
    });
  }),
  'task/plan.ashx?action=Update_Task_Plan_XieZuoUser': change(({ record }, { query }) => {
    record.XieZuoUser = record.XieZuoUser_text = namesOf(query.UserID);
  }),
  'task/plan.ashx?action=Delete'(call) {
    const all = tasks(call.server);
    all.splice(all.indexOf(taskOf(call)), 1);
    return { Msg: '删除成功' };
  },
  'task/plan.ashx?action=Save'({ server, fields }) {
    const record = Object.fromEntries(
      Object.entries(fields).flatMap(([name, value]) => {
        const key = /^TopData\[(\w+)\]$/.exec(name)?.[1];
        return key ? [[key, value]] : [];
      }),
    );
    const BillID = String(Date.now());
    // A colleague may have taken the number while this one was being written.
    if (tasks(server).some((task) => task.record.PENO === record.PENO)) record.PENO = nextNumber(server);
    const task = { ...record, BillID, State: '0', XieZuoUser: namesOf(record.XieZuoUser) };
    tasks(server).unshift({ record: task, content: record.Descr ?? '', CreateTime: now(), replies: [] });
    return { BillID };
  },
  'task/project.ashx?action=List': () => ({
    rows: projects.map((ProName, place) => ({ ProName, BillID: String(place + 1) })),
  }),
  'task/project_state.ashx?action=List': () => ({
    rows: states.map((StateName, place) => ({ StateName, id: String(place + 1) })),
  }),
  'comm/bill.ashx?action=NewBill': ({ user, server }) => ({
    PENO: nextNumber(server),
    UserId: String(user.id),
    UserId_text: user.name,
    _BillPage: 'Task',
  }),
};
