import { useNavigation } from '@react-navigation/native';
import dayjs from 'dayjs';
import { useEffect, useState } from 'react';
import { askOnce } from '@/components/form/choosing';
import { FormTemplate } from '@/components/form/FormTemplate';
import type { FormRecord } from '@/components/form/parts';
import { field } from '@/components/layout/layout';
import type { PickedFile } from '@/components/media/picked';
import { useNewest } from '@/components/useNewest';
import { $ShowToast } from '@/services/events';
import { textOf } from '@/services/format';
import type { OptionSource } from '@/services/options';
import { addTask, fetchUser, newTask, sendFiles } from './requests';
import { TaskForm } from './TaskForm';

const fieldsWith = (colleagues: OptionSource) => [
  field('XieZuoUser_text', '协作人', 'choices', { options: colleagues, idKey: 'XieZuoUser' }),
  field('OwnerID_text', '负责人', 'select', { options: colleagues, idKey: 'OwnerID' }),
  field('UserId_text', '制单人', 'text'),
  field('StartBillDate', '开始时间', 'time', { pattern: 'YYYY-MM-DD' }),
  field('PENO', '任务单号', 'text'),
  field('Files', '附件', 'files'),
];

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
  const navigation = useNavigation();
  const [fields] = useState(() => fieldsWith(askOnce(fetchUser)));
  /** What the server proposes, and over it what the user has entered. */
  const [proposed, setProposed] = useState<FormRecord>(() => ({ ...empty, StartBillDate: Date.now() }));
  const [edits, setEdits] = useState<FormRecord>({});
  const newest = useNewest();
  useEffect(
    () =>
      void newest(newTask, (defaults) =>
        setProposed((now) => ({ ...now, ...defaults, StartBillDate: now.StartBillDate, Files: [] })),
      ),
    [newest],
  );
  const task = { ...proposed, ...edits };
  const change = (key: string, value: unknown) => setEdits((now) => ({ ...now, [key]: value }));

  const submit = async () => {
    const { Files, StartBillDate, ...texts } = task;
    const sent = Object.fromEntries(
      Object.keys(task).map((key) => [key, textOf(texts[key as keyof typeof texts])]),
    );
    const saved = await addTask({
      ...sent,
      StartBillDate: dayjs(StartBillDate as number).format('YYYY-MM-DD HH:mm'),
      Files: '',
    });
    if (!saved) return;
    const files = Files as PickedFile[];
    const BillID = [saved.BillID, task.BillID].map(textOf).find((id) => id && id !== '0');
    const failure = '任务已保存，附件上传失败，请编辑任务重新上传';
    if (files.length && !BillID) $ShowToast({ type: 'error', text: failure });
    else if (!files.length || (await sendFiles(BillID!, textOf(task.PENO), files, failure))) {
      $ShowToast({ type: 'success', text: '保存成功' });
    }
    // A second attempt would make a second task.
    if (navigation.isFocused()) navigation.goBack();
  };
  return (
    <TaskForm
      texts={[
        ['TaskName', '请输入任务名称', textOf(task.TaskName)],
        ['Descr', '请输入任务备注', textOf(task.Descr)],
      ]}
      onText={change}
      onSubmit={submit}
    >
      <FormTemplate fields={fields} record={task} onChange={({ key, value }) => change(key, value)} />
    </TaskForm>
  );
}
