import { useNavigation } from '@react-navigation/native';
import { useMemo, useState } from 'react';
import { FormTemplate, type FormChange } from '@/components/form/FormTemplate';
import { field } from '@/components/layout/layout';
import { BillFile } from '@/components/media/BillFile';
import type { PickedFile } from '@/components/media/picked';
import { useRecord } from '@/components/record/useRecord';
import { once } from '@/components/useLoader';
import { Card } from '@/components/ui/Card';
import { LoadingPlaceholder } from '@/components/ui/LoadingPlaceholder';
import { $ShowToast } from '@/services/events';
import { textOf } from '@/services/format';
import { usePageParams } from '@/services/navigation';
import {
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

function Form({ BillID, start }: { BillID: string; start: Task }) {
  const navigation = useNavigation();
  const [task, setTask] = useState<Record<string, string>>(() => {
    const { record, content } = start;
    const texts = Object.fromEntries(Object.entries(record).map(([key, value]) => [key, textOf(value)]));
    const { XieZuoUser = '', XieZuoUser_text: names = '' } = texts;
    // Without names beside them, the co-workers' ids are names themselves.
    const coworkers = { XieZuoUser_text: names || XieZuoUser, XieZuoUser: names && XieZuoUser };
    return { ...texts, ...coworkers, Content: content };
  });
  const [files, setFiles] = useState<PickedFile[]>([]);

  const project = task.Project;
  const fields = useMemo(
    () => [
      field('ProjectName', '任务项目', 'select', { options: fetchProjectName, idKey: 'Project' }),
      field('StateName', '任务状态', 'select', {
        options: () => fetchProjectState(project),
        idKey: 'Project_State',
      }),
      field('Tags_text', '标签', 'select', { options: fetchTags, idKey: 'Tags' }),
      field('XieZuoUser_text', '协作人', 'choices', { options: fetchUser, idKey: 'XieZuoUser' }),
      field('Files', '附件', 'files'),
    ],
    [project],
  );

  /** A choice comes as its name, then its id, and holds once the server has taken it. */
  const choose = async ({ key, value }: FormChange) => {
    if (key === 'Files') return setFiles(value as PickedFile[]);
    const text = textOf(value);
    const chosen = { [key]: text, ...(key === 'Project' && { Project_State: '', StateName: '' }) };
    setTask((now) => ({ ...now, ...chosen }));
    const choice = saveChoice[key as keyof typeof saveChoice];
    if (!choice || (await choice.save(BillID, text))) return;
    // What was typed or chosen elsewhere meanwhile stays.
    const former = [choice.name, ...Object.keys(chosen)].map((other) => [other, task[other]]);
    setTask((now) => ({ ...now, ...Object.fromEntries(former) }));
  };
  const submit = async () => {
    if (!(await saveTask(BillID, task, files))) return;
    $ShowToast({ type: 'success', text: '保存成功' });
    if (navigation.isFocused()) navigation.goBack();
  };
  return (
    <TaskForm
      texts={[
        ['TaskName', '请输入任务名称', task.TaskName],
        ['Content', '请输入任务内容', task.Content],
      ]}
      onText={(key, text) => setTask((now) => ({ ...now, [key]: text }))}
      onSubmit={submit}
    >
      <FormTemplate
        fields={fields}
        record={{ ...task, Tags_text: task.Tags, Files: files }}
        onChange={(change) => void choose(change)}
      />
      {start.files.length > 0 && (
        <Card style={{ paddingHorizontal: 0, paddingVertical: 0 }}>
          <BillFile pictured files={start.files} />
        </Card>
      )}
    </TaskForm>
  );
}
