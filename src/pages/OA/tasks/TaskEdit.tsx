import { mime } from '@/platform/mime';
import { useMemo } from 'react';
import { FormTemplate, type FormChange } from '@/components/form/FormTemplate';
import { useDraft } from '@/components/form/useDraft';
import { field } from '@/components/layout/layout';
import { attachmentOf } from '@/components/media/attachments';
import { newOnes, type Listed, type PickedFile } from '@/components/media/picked';
import { useRecord } from '@/components/record/useRecord';
import { once } from '@/components/useLoader';
import { LoadingPlaceholder } from '@/components/ui/LoadingPlaceholder';
import { $ShowToast } from '@/services/events';
import { textOf } from '@/services/format';
import { usePageParams } from '@/services/navigation';
import type { BillRecord } from '@/services/rows';
import { begin } from '@/services/underWay';
import { isHtml } from '../storedText';
import {
  choosing,
  fetchProjectName,
  fetchProjectState,
  fetchTags,
  fetchUser,
  readTask,
  saveChoice,
  saveTask,
  type Task,
} from './requests';
import type { TaskParams } from './TaskDetail';
import { TaskForm } from './TaskForm';

/** Changes a task. */
export default function TaskEdit() {
  const { BillID = '' } = usePageParams<TaskParams>();
  const { content, retry } = useRecord(BillID, readTask, once);
  return content ? (
    <Form key={BillID} {...{ BillID }} start={content} />
  ) : (
    <LoadingPlaceholder onRetry={retry} />
  );
}

interface Entered {
  task: Record<string, string>;
  /** Those that the task has, then new ones. */
  files: Listed<PickedFile>[];
}

/** Changes fields of the task, and nothing that was entered elsewhere meanwhile. */
const withFields =
  (edit: Record<string, string>) =>
  (now: Entered): Entered => ({ ...now, task: { ...now.task, ...edit } });

const listed = (row: BillRecord): Listed<PickedFile> => {
  const { fileName, uri } = attachmentOf(row);
  const time = textOf(row.CreateTime) || undefined;
  const size = Number(row.Size) || undefined;
  return { name: fileName, uri, mimeType: mime.getType(fileName) ?? '', size, time, stored: true };
};

function Form({ BillID, start }: { BillID: string; start: Task }) {
  const form = useDraft<Entered>(() => {
    const { record, content } = start;
    const texts = Object.fromEntries(Object.entries(record).map(([key, value]) => [key, textOf(value)]));
    return { task: { ...texts, Content: content }, files: start.files.map(listed) };
  });
  const { task, files } = form.value;

  const project = task.Project;
  const fields = useMemo(
    () => [
      field('ProjectName', '任务项目', 'select', {
        options: fetchProjectName,
        manyOptions: true,
        idKey: 'Project',
        acts: true,
      }),
      field('StateName', '任务状态', 'select', {
        options: () => fetchProjectState(project),
        idKey: 'Project_State',
        acts: true,
      }),
      field('Tags_text', '标签', 'select', { options: fetchTags, idKey: 'Tags', acts: true }),
      field('XieZuoUser_text', '协作人', 'choices', {
        options: fetchUser,
        manyOptions: true,
        idKey: 'XieZuoUser',
      }),
      field('Files', '附件', 'files'),
    ],
    [project],
  );

  /** A choice comes as its name, then its id, and holds once the server has taken it. */
  const choose = async ({ key, value }: FormChange) => {
    if (key === 'Files') return form.enter((now) => ({ ...now, files: value as Entered['files'] }));
    const text = textOf(value);
    if (text === task[key]) return;
    const chosen = { [key]: text, ...(key === 'Project' && { Project_State: '', StateName: '' }) };
    // It is saved at once, so that nothing of it can be lost.
    form.fill(withFields(chosen));
    const choice = saveChoice[key as keyof typeof saveChoice];
    if (!choice || (await begin(choosing(BillID, key), () => choice.save(BillID, text)))) return;
    const former = [choice.name, ...Object.keys(chosen)].map((other) => [other, task[other]]);
    form.fill((now) => (now.task[key] === text ? withFields(Object.fromEntries(former))(now) : now));
  };
  const save = async () => {
    if (!(await saveTask(BillID, task, newOnes(files)))) return false;
    $ShowToast({ type: 'success', text: '保存成功' });
    return true;
  };
  return (
    <TaskForm
      texts={[
        ['TaskName', '请输入任务名称', task.TaskName],
        ['Content', '请输入任务内容', task.Content, isHtml(start.content)],
      ]}
      onText={(key, text) => form.enter(withFields({ [key]: text }))}
      form={form}
      save={save}
    >
      <FormTemplate
        fields={fields}
        record={{ ...task, Tags_text: task.Tags, Files: files }}
        onChange={(change) => void choose(change)}
      />
    </TaskForm>
  );
}
