import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { askToDelete } from '@/components/askToDelete';
import { FormItem } from '@/components/form/FormItem';
import { FormItemText } from '@/components/form/widgets';
import { field, type DslField } from '@/components/layout/layout';
import { BillFile } from '@/components/media/BillFile';
import { useHeaderRight, useTitle } from '@/components/pageHeader';
import { useRecord } from '@/components/record/useRecord';
import { ActionSheet } from '@/components/ui/ActionSheet';
import { Btn } from '@/components/ui/Btn';
import { Card, ListMenu } from '@/components/ui/Card';
import { Foot } from '@/components/ui/Foot';
import { FormScroll } from '@/components/ui/FormScroll';
import { Icon } from '@/components/ui/Icon';
import { LoadingPlaceholder } from '@/components/ui/LoadingPlaceholder';
import { IconButton } from '@/components/ui/Press';
import { Text } from '@/components/ui/Text';
import { Caption } from '@/components/ui/Titles';
import { AppColor, space } from '@/components/ui/theme';
import { useLeave } from '@/components/useLeave';
import { ApiNext } from '@/services/endpoints';
import { $ShowToast } from '@/services/events';
import { textOf } from '@/services/format';
import { openPage, usePageParams } from '@/services/navigation';
import type { BillRecord } from '@/services/rows';
import { Comments } from '../Comments';
import { StoredHtml } from '../StoredHtml';
import { changes, deleteTask, readTask, replies, setDone } from './requests';
import { TaskTag } from './Tasks';

export interface TaskParams {
  BillID: string;
  /** The title, until the task has arrived. */
  Name?: string;
}

const fields = [
  field('ProjectName', '任务项目', 'text'),
  field('StateName', '任务状态', 'text'),
  field('_PENO', '关联单据', 'text'),
  field('Tags', '标签', 'text'),
  field('UserId_text', '制单人', 'text'),
  field('XieZuoUser', '协作人', 'text'),
  field('StartBillDate', '开始时间', 'text'),
];

const opening = { failure: '附件打开失败，请检查文件是否存在或格式是否支持', second: 'disk' } as const;

/** A task, its files, and what is said about it. */
export default function TaskDetail() {
  const leave = useLeave();
  const { BillID = '', Name = '' } = usePageParams<TaskParams>();
  const [asked, setAsked] = useState(false);
  useTitle('任务详情');
  useHeaderRight(
    () => <IconButton icon="ion/ellipsis-horizontal" label="更多操作" onPress={() => setAsked(true)} />,
    [],
  );

  const {
    content: task,
    failed,
    retry,
  } = useRecord(BillID, readTask, {
    changes: [changes, ApiNext.Uploader_Files],
  });
  const missing = failed && !task;
  const mark = async (done: boolean) => {
    if (await setDone(BillID, done)) $ShowToast({ type: 'success', text: '设置成功' });
  };
  const remove = async () => {
    if (await deleteTask(BillID)) leave();
  };
  const askToRemove = () => askToDelete('是否删除此记录', remove, { answer: '确认' });

  const record: BillRecord | undefined = task && {
    ...task.record,
    UserId_text: task.record.UserId_text || task.record.OwnerID_text,
    XieZuoUser: task.record.XieZuoUser_text || task.record.XieZuoUser,
  };
  return (
    <View style={styles.page}>
      <FormScroll contentContainerStyle={styles.content}>
        {!missing && (
          <Card style={styles.head}>
            <Text kind="pageTitle" style={styles.name}>
              {textOf(record?.TaskName) || Name}
            </Text>
            {textOf(record?.State) === '1' && (
              <Icon name="ion/checkmark-circle" size={24} color={AppColor.colorGreen} />
            )}
          </Card>
        )}
        {task ? (
          <>
            <ListMenu>
              {fields.map((row) => (
                <FormItem key={row.key} label={row.name} align="end">
                  <Fact field={row} value={textOf(record?.[row.key])} />
                </FormItem>
              ))}
            </ListMenu>
            <Caption title="备注" />
            <Card>
              <StoredHtml text={JSON.stringify(task.content)} otherwise="暂无备注" />
            </Card>
            <Caption title="附件" />
            <Card style={task.files.length > 0 && styles.files}>
              {task.files.length ? (
                <BillFile pictured files={task.files} opening={opening} />
              ) : (
                <Text kind="label">暂无附件</Text>
              )}
            </Card>
          </>
        ) : (
          <LoadingPlaceholder onRetry={retry} />
        )}
        {!missing && <Comments id={BillID} {...replies} title="回复" placeholder="写回复" none="暂无回复" />}
      </FormScroll>
      {!missing && (
        <Foot>
          <Btn quiet title="未完成" onPress={() => void mark(false)} />
          <Btn title="标记完成" onPress={() => void mark(true)} />
        </Foot>
      )}
      {asked && (
        <ActionSheet
          title="任务"
          options={['编辑任务', '删除任务']}
          onChoose={(place) => (place === 0 ? openPage('BacklogEdit', { BillID }) : askToRemove())}
          onClose={() => setAsked(false)}
        />
      )}
    </View>
  );
}

function Fact({ field, value }: { field: DslField; value: string }) {
  if (!value) return <Text tone="hint">--</Text>;
  return field.key === 'Tags' ? <TaskTag tag={value} /> : <FormItemText {...{ field, value }} />;
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { flexGrow: 1, paddingBottom: space.xl },
  head: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
  name: { flex: 1 },
  // The list has room of its own.
  files: { paddingHorizontal: 0, paddingVertical: 0 },
});
