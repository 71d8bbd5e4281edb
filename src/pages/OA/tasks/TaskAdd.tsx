/*
 * Lets the user fill in a new task and saves it in two steps: first the task itself, then its
 * files under the id that the task was given. What the form shows is laid together from blank
 * values, the server's proposal and the user's draft, in that order. Saving lays them together
 * again with the awaited proposal, so it doesn't depend on what the last render had.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { FormTemplate } from '@/components/form/FormTemplate';
import type { FormRecord } from '@/components/form/parts';
import { useDraft } from '@/components/form/useDraft';
import { field } from '@/components/layout/layout';
import type { PickedFile } from '@/components/media/picked';
import { once } from '@/components/useLoader';
import { useRequest } from '@/components/useRequest';
import { askOnce, reasonIn, showFailure } from '@/services/ask';
import { $ShowToast } from '@/services/events';
import { textOf } from '@/services/format';
import { Unanswered } from '@/services/http';
import { firstId } from '@/services/rows';
import { addTask, fetchUser, newTask, sendFiles } from './requests';
import { TaskForm } from './TaskForm';

/**
 * The first key of a choice holds the name that is shown, its `idKey` the id that goes with it;
 * both have a place in `empty`.
 */
const fields = [
  field('XieZuoUser_text', '协作人', 'choices', {
    options: fetchUser,
    manyOptions: true,
    idKey: 'XieZuoUser',
  }),
  field('OwnerID_text', '负责人', 'select', { options: fetchUser, manyOptions: true, idKey: 'OwnerID' }),
  field('UserId_text', '制单人', 'text'),
  field('StartBillDate', '开始时间', 'time', { pattern: 'YYYY-MM-DD' }),
  field('PENO', '任务单号', 'text'),
  field('Files', '附件', 'files'),
];

/** The form closes all the same, since a second attempt would make a second task. */
const withoutFiles = (reason?: unknown) =>
  reason instanceof Unanswered
    ? '任务已保存，附件可能没有上传，请编辑任务查看'
    : ['任务已保存，附件上传失败，请编辑任务重新上传', reasonIn(reason)].filter(Boolean).join('：');

/** In the order in which it is sent. */
const empty: FormRecord = {
  TaskName: '',
  Descr: '',
  BillID: '',
  Project: '',
  _BillPage: '',
  _BillID: '',
  _PENO: '',
  XieZuoUser: '',
  XieZuoUser_text: '',
  StartBillDate: '',
  OwnerID: '',
  OwnerID_text: '',
  PENO: '',
  UserId: '',
  UserId_text: '',
  Files: [],
};

/** Gives somebody something to do. */
export default function TaskAdd() {
  // State keeps one wrapped request for the life of the page, so the display and `save` go through
  // the same one.
  const [askDefaults] = useState(() => askOnce(newTask));
  /** What the server proposes; what the user enters goes over it. */
  const { content: defaults = {} } = useRequest(askDefaults, once);
  // Taken once, at the first render, so that the proposed start doesn't move on with each render.
  const [opened] = useState(Date.now);
  const form = useDraft<FormRecord>({});
  // Later spreads win. A start date or files in the proposal are replaced by the opening time and
  // an empty list, and these in turn by whatever the user has entered.
  const taskWith = (proposed: FormRecord): FormRecord => ({
    ...empty,
    ...proposed,
    StartBillDate: opened,
    Files: [],
    ...form.value,
  });
  const task = taskWith(defaults);
  const change = (key: string, value: unknown) => form.enter((now) => ({ ...now, [key]: value }));

  const save = async () => {
    // Without them it would have neither number nor maker.
    const proposed = await askDefaults().catch((reason) => showFailure(reason, '任务单号获取失败，请重试'));
    if (!proposed) return false;
    const whole = taskWith(proposed);
    const { Files, StartBillDate } = whole;
    // Turns every value into text. The start date and the files are then overwritten in the call
    // below, the one formatted to the minute, the other left blank because files travel
    // separately.
    const texts = Object.fromEntries(Object.entries(whole).map(([key, value]) => [key, textOf(value)]));
    const saved = await addTask({
      ...texts,
      StartBillDate: dayjs(StartBillDate as number).format('YYYY-MM-DD HH:mm'),
      Files: '',
    });
    if (!saved) return false;
    const files = Files as PickedFile[];
    // The id in the answer comes first, the proposed one second.
    const BillID = firstId(saved.BillID, whole.BillID);
    // Without an id the files have nowhere to go, so the user is told and nothing is sent. Without
    // files the save counts as a success at once. Otherwise success is shown only if `sendFiles`
    // gives something truthy.
    if (files.length && !BillID) $ShowToast({ type: 'error', text: withoutFiles() });
    else if (!files.length || (await sendFiles(BillID, textOf(whole.PENO), files, withoutFiles))) {
      $ShowToast({ type: 'success', text: '保存成功' });
    }
    // Reached even when the files failed, because by now the task exists.
    return true;
  };
  return (
    <TaskForm
      texts={[
        ['TaskName', '请输入任务名称', textOf(task.TaskName)],
        ['Descr', '请输入任务备注', textOf(task.Descr)],
      ]}
      onText={change}
      form={form}
      save={save}
    >
      <FormTemplate fields={fields} record={task} onChange={({ key, value }) => change(key, value)} />
    </TaskForm>
  );
}
