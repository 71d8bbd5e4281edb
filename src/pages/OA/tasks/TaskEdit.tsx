/*
 * Edits a stored task with two ways of saving. Names and texts typed by hand, and newly picked
 * files, wait in the draft until the form is submitted, while a choice from a list goes to the
 * server as soon as it is made. For the choices, `held` remembers which values the server has
 * surely taken, which decides whether one is sent, sent again or skipped.
 */
import { mime } from '@/platform/mime';
import { useMemo, useRef, useState } from 'react';
import { FormTemplate, type FormChange } from '@/components/form/FormTemplate';
import type { FormRecord } from '@/components/form/parts';
import { useDraft } from '@/components/form/useDraft';
import { useStoredRecord } from '@/components/form/useStoredRecord';
import { field } from '@/components/layout/layout';
import { attachmentOf } from '@/components/media/attachments';
import { newOnes, type Listed, type PickedFile } from '@/components/media/picked';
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
  isChoice,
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
  const { content, retry } = useStoredRecord(BillID, readTask);
  // `Form` reads `start` only when it mounts, so it must not appear before the content does. The
  // key gives another task a fresh form.
  return content ? (
    <Form key={BillID} {...{ BillID }} start={content} />
  ) : (
    <LoadingPlaceholder onRetry={retry} />
  );
}

const listed = (row: BillRecord): Listed<PickedFile> => {
  const { fileName, uri } = attachmentOf(row);
  const time = textOf(row.CreateTime) || undefined;
  // An empty size counts as 0 and an unreadable one as NaN; both become undefined, meaning
  // unknown.
  const size = Number(row.Size) || undefined;
  return { name: fileName, uri, mimeType: mime.getType(fileName) ?? '', size, time, stored: true };
};

function Form({ BillID, start }: { BillID: string; start: Task }) {
  const form = useDraft<FormRecord>(
    () => {
      // All values become text, so that `choose` compares text with text.
      const texts = Object.entries(start.record).map(([key, value]) => [key, textOf(value)]);
      return { ...Object.fromEntries(texts), Content: start.content, Files: start.files.map(listed) };
    },
    { stored: true },
  );
  const { Files, ...texts } = form.value;
  const task = texts as Record<string, string>;
  const enter = (key: string, value: unknown) => form.enter((now) => ({ ...now, [key]: value }));
  // Decided once, at mounting, so the input doesn't change its kind while somebody types a tag.
  // HTML in either the stored or the drafted content is enough.
  const [isRich] = useState(() => [start.content, task.Content].some(isHtml));

  const project = task.Project;
  // Built anew only when the project changes, because the states on offer are asked for by
  // project.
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

  /** What the server holds for certain: it needn't be sent again. After a choice without success nobody knows. */
  const held = useRef({ ...start.record });
  /** A choice comes as its name, then its id, and holds once the server has taken it. */
  const choose = async ({ key, value }: FormChange) => {
    if (key === 'Files') return enter(key, value);
    const text = textOf(value);
    // The name half of a choice is only shown; the id that follows it does the saving.
    if (!isChoice(key)) return form.fill((now) => ({ ...now, [key]: text }));
    const known = held.current[key];
    // An unknown value is sent even if it looks the same, since an earlier attempt may have
    // failed.
    if (known !== undefined && textOf(known) === text) return;
    // Choosing project '7' gives Project '7' with both state fields blank, as the former state
    // belonged to the former project.
    const chosen = { [key]: text, ...(key === 'Project' && { Project_State: '', StateName: '' }) };
    // It is saved at once, so that nothing of it can be lost.
    form.fill((now) => ({ ...now, ...chosen }));
    const { name, save } = saveChoice[key];
    const isTaken = await begin(choosing(BillID, key), async () => {
      // A state belongs to its project.
      if (key === 'Project_State' && held.current.Project === undefined) {
        // The project's own save had no success, so it is repeated first; if it fails again, the
        // state isn't sent.
        if (!(await saveChoice.Project.save(BillID, task.Project))) return false;
        held.current.Project = task.Project;
      }
      // Forgotten before the request, so that a failure leaves them unknown and the same choice
      // can be sent again.
      Object.keys(chosen).forEach((other) => delete held.current[other]);
      const saved = await save(BillID, text);
      if (saved) Object.assign(held.current, chosen);
      return !!saved;
    });
    if (isTaken) return;
    const former = Object.fromEntries([name, ...Object.keys(chosen)].map((other) => [other, task[other]]));
    // Goes back only if the field still holds this choice. If A fails after B was chosen, B stays.
    form.fill((now) => (now[key] === text ? { ...now, ...former } : now));
  };
  const save = async () => {
    const noteText = (text: Record<string, string>) => form.fill((now) => ({ ...now, ...text }));
    if (!(await saveTask(BillID, task, newOnes(Files as Listed<PickedFile>[]), noteText))) return false;
    $ShowToast({ type: 'success', text: '保存成功' });
    return true;
  };
  return (
    <TaskForm
      texts={[
        ['TaskName', '请输入任务名称', task.TaskName],
        ['Content', '请输入任务内容', task.Content, isRich],
      ]}
      onText={enter}
      form={form}
      save={save}
    >
      <FormTemplate
        fields={fields}
        record={{ ...form.value, Tags_text: task.Tags }}
        onChange={(change) => void choose(change)}
      />
    </TaskForm>
  );
}
