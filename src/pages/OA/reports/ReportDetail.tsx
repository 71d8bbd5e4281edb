import { useEffect, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useHeaderRight } from '@/components/pageHeader';
import { useRecord } from '@/components/record/useRecord';
import { Card } from '@/components/ui/Card';
import { FormScroll } from '@/components/ui/FormScroll';
import { LoadingPlaceholder } from '@/components/ui/LoadingPlaceholder';
import { Portrait } from '@/components/ui/Portrait';
import { IconButton } from '@/components/ui/Press';
import { Text } from '@/components/ui/Text';
import { space } from '@/components/ui/theme';
import { openPage, usePageParams } from '@/services/navigation';
import { Comments } from '../Comments';
import { StoredHtml } from '../StoredHtml';
import { tryParseJSON } from '../storedText';
import { commentsOn, kindOf, saving, ViewOaWork, type ReportType } from './kinds';
import { markRead } from './unread';

export interface ReportDetailParams {
  id: string;
  type: ReportType;
  Title: string;
  /** Its author. */
  UserName: string;
  /** As the server writes it. */
  CreateTime: string;
}

const labels: Record<string, string> = {
  Content: '工作内容',
  Content_Next: '下次计划',
  Help: '需帮助事项',
};

/** A colleague's report, and what others say to it. */
export default function ReportDetail() {
  const { id = '', type = 'date', Title, UserName = '', CreateTime } = usePageParams<ReportDetailParams>();
  useHeaderRight(() => {
    const edit = () => openPage('ReportAdd', { type, BillID: id });
    return <IconButton icon="ion/create-outline" label="编辑" onPress={edit} />;
  }, [type, id]);

  const kind = kindOf(type);
  const { content, failed, retry } = useRecord(id, (BillID) => ViewOaWork(kind, BillID), {
    changes: [saving],
  });
  const isRead = content !== undefined;
  useEffect(() => {
    if (isRead) void markRead(kind, id);
  }, [isRead, kind, id]);
  const comments = useMemo(() => commentsOn(kind), [kind]);
  return (
    <FormScroll contentContainerStyle={styles.content}>
      <Card style={styles.head}>
        <Portrait name={UserName} />
        <View style={styles.author}>
          <Text kind="title" strong>
            {Title}
          </Text>
          {CreateTime && <Text kind="note">{`${CreateTime} 提交`}</Text>}
        </View>
      </Card>
      {content ? (
        <Card style={styles.texts}>
          {Object.keys(content)
            .filter((key) => key in labels)
            .map((key) => (
              <View key={key} style={styles.text}>
                <Text kind="label" strong>
                  {labels[key]}
                </Text>
                <StoredHtml text={tryParseJSON(content[key])} otherwise="暂无内容" />
              </View>
            ))}
        </Card>
      ) : (
        <LoadingPlaceholder onRetry={retry} />
      )}
      {(content || !failed) && <Comments id={id} {...comments} />}
    </FormScroll>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingBottom: space.xl },
  head: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
  author: { flex: 1 },
  texts: { gap: space.lg },
  text: { gap: space.xs },
});
