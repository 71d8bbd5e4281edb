/*
 * Shows a single task and lets the user mark it done or open, edit it, delete it and reply to it.
 * The record, the note and the files are three separate reads under the same `BillID`, so each one
 * can wait, fail and be retried without holding back the others, though the note and the files
 * appear only once the record is there. Marking changes the server first and then the record on
 * the page.
 */
import { StyleSheet, View } from 'react-native';
import { askToDelete } from '@/components/askToDelete';
import { FormItem } from '@/components/form/FormItem';
import { FormItemText } from '@/components/form/widgets';
import { field, type DslField } from '@/components/layout/layout';
import { BillFile } from '@/components/media/BillFile';
import { useRecord } from '@/components/record/useRecord';
import { useMenu } from '@/components/ui/ActionMenu';
import { Btn } from '@/components/ui/Btn';
import { Card, ListMenu } from '@/components/ui/Card';
import { Foot } from '@/components/ui/Foot';
import { FormScroll } from '@/components/ui/FormScroll';
import { Icon } from '@/components/ui/Icon';
import { LoadingPlaceholder } from '@/components/ui/LoadingPlaceholder';
import { Retry } from '@/components/ui/Retry';
import { Text } from '@/components/ui/Text';
import { Caption } from '@/components/ui/Titles';
import { Waiting } from '@/components/ui/Waiting';
import { AppColor, ink, space } from '@/components/ui/theme';
import { useLeave } from '@/components/useLeave';
import { ApiNext } from '@/services/endpoints';
import { $ShowToast } from '@/services/events';
import { textOf } from '@/services/format';
import { openPage, usePageParams } from '@/services/navigation';
import { Comments } from '../Comments';
import { StoredHtml } from '../StoredHtml';
import { deleteTask, plan, readContent, readFiles, readRecord, replies, setDone } from './requests';
import { TaskTag } from './Tasks';

export interface TaskParams {
  /**
   * Names the task in every read and change on the page. `TaskEdit` takes the same parameters but
   * uses only this one.
   */
  BillID: string;
  /** The title, until the task has arrived. */
  Name?: string;
}

/**
 * Each key must be a key of the task's record, since a row takes its value from `task[row.key]`.
 * The order here is the order on the page.
 */
const fields = [
  field('ProjectName', '任务项目', 'text'),
  field('StateName', '任务状态', 'text'),
  field('_PENO', '关联单据', 'text'),
  field('Tags', '标签', 'text'),
  field('UserId_text', '制单人', 'text'),
  field('OwnerID_text', '负责人', 'text'),
  field('XieZuoUser_text', '协作人', 'text'),
  field('StartBillDate', '开始时间', 'text'),
];

const opening = { failure: '附件打开失败，请检查文件是否存在或格式是否支持', second: 'disk' } as const;

/** A task, its files, and what is said about it. */
export default function TaskDetail() {
  const leave = useLeave();
  const { BillID = '', Name = '' } = usePageParams<TaskParams>();
  // Leaves only after the server has deleted the task; otherwise the page stays as it is.
  const remove = async () => {
    if (await deleteTask(BillID)) leave();
  };
  // Editing opens at once, while deleting goes through a question first and runs `remove` as its
  // answer.
  const menu = useMenu('任务', [
    ['编辑任务', () => openPage('BacklogEdit', { BillID })],
    ['删除任务', () => askToDelete('是否删除此记录', remove, { answer: '确认' })],
  ]);

  const {
    content: task,
    failed,
    retry,
    patch,
  } = useRecord(BillID, readRecord, {
    changes: [`${plan}Update`],
  });
  // Read apart from the record, each with its own list of changes to follow and its own retry.
  // Undefined content means that it has not arrived, which the page keeps apart from an empty note
  // or an empty list of files.
  const content = useRecord(BillID, readContent, { changes: ['task/plan_content.ashx'] });
  const files = useRecord(BillID, readFiles, { changes: [ApiNext.Uploader_Files] });
  // True only when there is nothing to show at all. A failed read with a task already on the page
  // leaves that task in view. When it is true, the title, the replies and the buttons are all left
  // out, and the placeholder with its retry stands alone.
  const missing = failed && !task;
  // The order matters: the local `State` is patched only after the server has agreed, so a failure
  // leaves the icon and the buttons as they were. The patch saves a second read of the record: '1'
  // is done and '0' is open.
  const mark = async (done: boolean) => {
    if (!(await setDone(BillID, done))) return;
    patch((now) => ({ ...now, State: done ? '1' : '0' }));
    $ShowToast({ type: 'success', text: '设置成功' });
  };

  // Has three outcomes. It stays undefined until the task arrives, and then neither button is
  // disabled by it. After that a `State` of '1' gives 'done', and anything else, an empty one
  // included, gives 'open'. The button for the present state is the one disabled.
  const state = task && (textOf(task.State) === '1' ? 'done' : 'open');
  return (
    <View style={styles.page}>
      <FormScroll contentContainerStyle={styles.content}>
        {!missing && (
          <Card style={styles.head}>
            <Text kind="pageTitle" style={styles.name}>
              {textOf(task?.TaskName) || Name}
            </Text>
            {state === 'done' && <Icon name="ion/checkmark-circle" size={24} color={AppColor.colorGreen} />}
          </Card>
        )}
        {task ? (
          <>
            <ListMenu>
              {fields.map((row) => (
                <FormItem key={row.key} label={row.name} align="end">
                  <Fact field={row} value={textOf(task[row.key])} />
                </FormItem>
              ))}
            </ListMenu>
            <Caption title="备注" />
            <Card>
              {content.content === undefined ? (
                <Coming {...content} />
              ) : (
                <StoredHtml text={content.content} otherwise="暂无备注" />
              )}
            </Card>
            <Caption title="附件" />
            <Card style={!!files.content?.length && styles.files}>
              {!files.content && <Coming {...files} />}
              {files.content?.length === 0 && <Text kind="label">暂无附件</Text>}
              {!!files.content?.length && <BillFile pictured files={files.content} opening={opening} />}
            </Card>
          </>
        ) : (
          <LoadingPlaceholder onRetry={retry} />
        )}
        {!missing && <Comments id={BillID} {...replies} title="回复" placeholder="写回复" none="暂无回复" />}
      </FormScroll>
      {!missing && (
        <Foot>
          <Btn quiet acts title="未完成" disabled={state === 'open'} onPress={() => void mark(false)} />
          <Btn
            acts
            title="标记完成"
            icon="ion/checkmark"
            disabled={state === 'done'}
            onPress={() => void mark(true)}
            btnStyle={state !== 'done' && styles.done}
          />
        </Foot>
      )}
      {menu}
    </View>
  );
}

/** Stands in for a part of the task: the rest shows without it. */
const Coming = ({ retry }: { retry?: () => unknown }) => (retry ? <Retry onRetry={retry} /> : <Waiting />);

/**
 * Gets its value as text already, so only an empty string falls to the dashes; a "0" is still
 * shown. Tags take the same coloured mark as in the lists.
 */
function Fact({ field, value }: { field: DslField; value: string }) {
  if (!value) return <Text tone="hint">--</Text>;
  return field.key === 'Tags' ? <TaskTag tag={value} /> : <FormItemText {...{ field, value }} />;
}

/**
 * `content` grows to fill the scroll view when the task is short. `name` takes the rest of its
 * row, which keeps the check mark at the far edge.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { flexGrow: 1, paddingBottom: space.xl },
  head: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
  name: { flex: 1 },
  done: { backgroundColor: ink.green },
  // The list has room of its own.
  files: { paddingHorizontal: 0, paddingVertical: 0 },
});
