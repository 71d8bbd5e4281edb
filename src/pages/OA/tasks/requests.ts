import type { Criteria } from '@/components/list/criteria';
import { ErpUpload } from '@/components/media/upload';
import type { PickedFile } from '@/components/media/picked';
import { ask, askRecord, askText, formOf, write, type Failure } from '@/services/ask';
import { formatBytes, formDate, joinedIn, textOf } from '@/services/format';
import type { Option, OptionSource } from '@/services/options';
import { recordsOf, rowsOf, type BillRecord } from '@/services/rows';
import { settled } from '@/services/underWay';

export const statuses = { 全部: '', 未完成: 'state0', 已完成: 'state1' } as const;
export type Status = keyof typeof statuses;

interface TaskQuery {
  status: Status;
  /** Id of a project; absent until one has been chosen. */
  category?: string;
  text?: string;
  criteria?: Criteria;
}

/** A page of thirty tasks. What isn't asked for isn't sent. */
export function requestTasks({ status, category, text, criteria = {} }: TaskQuery, pageindex: number) {
  const { StartBillDate, EndBillDate, OwnerTypeValue, OwnerTypeValue_text, onlyself } = criteria;
  const fields = Object.entries({
    StartBillDate,
    EndBillDate: EndBillDate || (StartBillDate && formDate()),
    OwnerTypeValue,
    OwnerTypeValue_text,
    onlyself: onlyself && 'true',
    DetailFieldValue: text,
  }).filter(([, value]) => value);
  const sent = [
    ...fields,
    ...(category === undefined ? [] : [['typeValue', category]]),
    ['States', statuses[status]],
  ];
  return ask('task/task.ashx?action=List', {
    query: { BillPage: '', pageindex, pagesize: 30 },
    body: Object.fromEntries(sent.map(([key, value]) => [`searchData[${key}]`, String(value)])),
  });
}

/** All rows of a list that comes in pages. */
async function everyPage(
  path: string,
  isWanted: (soFar: BillRecord[]) => boolean = () => true,
): Promise<BillRecord[]> {
  const pagesize = 100;
  const all: BillRecord[] = [];
  for (let pageindex = 1; ; pageindex++) {
    const rows = rowsOf(await ask(path, { query: { BillPage: '', pageindex, pagesize }, body: formOf() }));
    const known = new Set(all.map(({ id, BillID }) => `${textOf(id)} ${textOf(BillID)}`));
    const more = rows.filter(({ id, BillID }) => !known.has(`${textOf(id)} ${textOf(BillID)}`));
    all.push(...more);
    // Some lists give the same rows for every page.
    if (rows.length < pagesize || !more.length || !isWanted([...all])) return all;
  }
}

const option = (label: unknown, id: unknown): Option => ({
  label: textOf(label),
  value: textOf(id),
  id: textOf(id),
});

const optionsAt =
  (path: string, toOption: (row: BillRecord) => Option): OptionSource =>
  async (show) =>
    (await everyPage(path, show && ((rows) => show(rows.map(toOption))))).map(toOption);

export const fetchProjectName = optionsAt('task/project.ashx?action=List', ({ ProName, BillID }) =>
  option(ProName, BillID),
);

export const fetchProjectState = async (BillID: string): Promise<Option[]> =>
  BillID
    ? rowsOf(await ask('task/project_state.ashx?action=List', { query: { BillID }, body: formOf() })).map(
        ({ StateName, id }) => option(StateName, id),
      )
    : [];

export const fetchUser = optionsAt('sys/sys_company.ashx?action=get_User&Type=all', ({ Name, id }) =>
  option(Name, id),
);

export const fetchTags = async (): Promise<Option[]> =>
  ['较低', '普通', '紧急', '非常紧急'].map((tag) => option(tag, tag));

export interface Task {
  record: BillRecord;
  content: string;
  files: BillRecord[];
}

const pictures = /\.(jpe?g|png|gif|bmp|webp|svg|tiff?|hei[cf]|avif|ico)$/i;
const videos = /\.(mp4|mov)$/i;

/** In the words of a document's attachments. */
function fileOf({ FileName, Path, Size }: BillRecord): BillRecord {
  const name = textOf(FileName);
  return {
    FileName,
    Path: `uploadFile_Img/${textOf(Path)}`,
    Type: pictures.test(name) ? 'image' : videos.test(name) ? 'Video' : 'file',
    Size,
    size: formatBytes(textOf(Size)),
  };
}

/**
 * `XieZuoUser` holds ids or names. Here the names stand in `XieZuoUser_text`, and it keeps the ids alone, as far as they
 * are known; they have to do where their names can't be had.
 */
async function withCoworkers(read: BillRecord): Promise<BillRecord> {
  const stored = joinedIn(read.XieZuoUser);
  const XieZuoUser = stored.join(',');
  const record: BillRecord = { ...read, XieZuoUser };
  if (!stored.every((id) => /^\d+$/.test(id)))
    return { ...record, XieZuoUser: undefined, XieZuoUser_text: XieZuoUser };
  if (!XieZuoUser || textOf(record.XieZuoUser_text)) return record;
  const colleagues = await fetchUser().catch((): Option[] => []);
  const names = stored.map((id) => colleagues.find((one) => one.id === id)?.label ?? id);
  return { ...record, XieZuoUser_text: names.join(',') };
}

export async function readRecord(BillID: string): Promise<BillRecord> {
  const query = { BillID };
  const record = await askRecord('task/plan.ashx?action=Get_Task_Plan', { query }).then(withCoworkers);
  // "0" stands for none.
  return textOf(record.StateName) === '0' ? { ...record, StateName: '' } : record;
}

export const readContent = (BillID: string): Promise<string> =>
  askText('task/plan_content.ashx?action=Get_Content', { query: { BillID }, body: formOf() });

export const readFiles = async (BillID: string): Promise<BillRecord[]> =>
  recordsOf(await ask('task/plan_files.ashx?action=Get_Files', { query: { BillID }, body: formOf() })).map(
    fileOf,
  );

export const isChoice = (key: string): key is keyof typeof saveChoice => key in saveChoice;

/** What is chosen on the form, and on its way to the server. A project and its state are one thing. */
export const choosing = (BillID: string, key: string) =>
  `task ${BillID} ${key === 'Project_State' ? 'Project' : key}`;

/** The whole task, for whoever changes it: a part that is missing would be saved as empty. */
export async function readTask(BillID: string): Promise<Task> {
  await settled(...Object.keys(saveChoice).map((key) => choosing(BillID, key)));
  const [record, content, files] = await Promise.all([
    readRecord(BillID),
    readContent(BillID),
    readFiles(BillID),
  ]);
  return { record, content, files };
}

const change = (path: string, BillID: string, fields: Record<string, string>) =>
  write(path, { query: { BillID }, body: fields, sets: BillID }, '修改失败，请重试');

/** What changes a task, but for its text and its replies, begins so. */
export const plan = 'task/plan.ashx?action=';

export const setDone = (BillID: string, done: boolean) =>
  change(`${plan}Update_Task_Plan_State`, BillID, { State: done ? '1' : '0' });
export const deleteTask = (BillID: string) =>
  write(`${plan}Delete`, { query: { BillID }, body: formOf() }, '删除失败');

/** What is chosen on the form is saved at once, field by field. Beside its id each choice has a name. */
export const saveChoice = {
  Project: {
    name: 'ProjectName',
    save: (BillID: string, Project: string) => change(`${plan}Update_Task_Plan_Project`, BillID, { Project }),
  },
  Project_State: {
    name: 'StateName',
    save: (BillID: string, State: string) =>
      change(`${plan}Update_Task_Plan_Project_State`, BillID, { State }),
  },
  Tags: {
    name: 'Tags',
    save: (BillID: string, Tags: string) => change(`${plan}Update_Task_Plan_Tags`, BillID, { Tags }),
  },
  XieZuoUser: {
    name: 'XieZuoUser_text',
    save: (BillID: string, UserID: string) =>
      write(
        `${plan}Update_Task_Plan_XieZuoUser`,
        { query: { UserID, BillID }, sets: BillID },
        '修改失败，请重试',
      ),
  },
};

/** Title and content go together, then new files: another attempt would send those again. `onText` hears of each text that is saved. */
export async function saveTask(
  BillID: string,
  { TaskName, Content, PENO }: Record<string, string>,
  files: readonly PickedFile[],
  onText: (text: Record<string, string>) => void,
): Promise<boolean> {
  const saveText = async (path: string, text: Record<string, string>) => {
    const saved = await change(path, BillID, text);
    if (saved) onText(text);
    return saved;
  };
  const saved = await Promise.all([
    saveText(`${plan}Update_Task_Plan`, { TaskName }),
    saveText('task/plan_content.ashx?action=Save', { Content }),
  ]);
  if (saved.includes(undefined)) return false;
  return !files.length || !!(await sendFiles(BillID, PENO, files));
}

export const sendFiles = (BillID: string, PENO: string, files: readonly PickedFile[], failure?: Failure) =>
  ErpUpload(
    { BillPage: 'Task_Plan', BillID, PENO, asset: files.map(({ uri, name }) => ({ uri, fileName: name })) },
    failure,
  );

export const newTask = () => askRecord('comm/bill.ashx?action=NewBill', { query: { BillPage: 'Task' } });

export const addTask = (task: Record<string, string>) =>
  write<{ BillID: string | number }>(
    `${plan}Save`,
    {
      query: { BillID: '', _BillPage: 'Task', _BillID: 0, _PENO_: '' },
      body: Object.fromEntries(Object.entries(task).map(([key, value]) => [`TopData[${key}]`, value])),
      creates: true,
    },
    '保存失败，请重试',
  );

const messages = 'task/plan_message.ashx?action=';

export const replies = {
  changes: messages,
  load: async (BillID: string) =>
    rowsOf(await ask(`${messages}Get_Message`, { query: { BillID }, body: formOf() })).map(
      ({ Message, ...reply }) => ({ ...reply, Content: Message }),
    ),
  save: (BillID: string, Message: string) =>
    write(`${messages}Save`, { query: { BillID }, body: formOf({ Message }) }, '回复失败，请重试'),
  remove: (id: string) => write(`${messages}Delete`, { query: { id }, body: formOf() }, '删除失败'),
};
