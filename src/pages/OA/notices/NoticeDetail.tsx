import { StyleSheet, View } from 'react-native';
import { askToDelete } from '@/components/askToDelete';
import { CustomScrollView } from '@/components/list/CustomScrollView';
import { useHeaderRight } from '@/components/pageHeader';
import { BillActionSheet } from '@/components/record/BillActionSheet';
import { useRecord } from '@/components/record/useRecord';
import { Card } from '@/components/ui/Card';
import { LoadingPlaceholder } from '@/components/ui/LoadingPlaceholder';
import { IconButton } from '@/components/ui/Press';
import { Text } from '@/components/ui/Text';
import { space } from '@/components/ui/theme';
import { useLeave } from '@/components/useLeave';
import { useOpen } from '@/components/useOpen';
import { $ShowToast } from '@/services/events';
import { textOf } from '@/services/format';
import { openPage, usePageParams } from '@/services/navigation';
import { bylineOf } from './NoticeList';
import { DeleteOaNotice, notices, ViewOaNotice } from './requests';

export interface NoticeParams {
  BillID: string;
}

export default function NoticeDetail() {
  const leave = useLeave();
  const { BillID = '' } = usePageParams<NoticeParams>();
  const { content, retry } = useRecord(BillID, ViewOaNotice, { changes: [`${notices}Save`] });

  const sheet = useOpen();
  const { onOpen } = sheet;
  useHeaderRight(() => {
    const edit = () => openPage('GongGaoEdit', { BillID });
    return (
      <View style={styles.icons}>
        <IconButton icon="ion/create-outline" label="编辑" onPress={edit} />
        <IconButton icon="ion/ellipsis-horizontal" label="更多操作" onPress={onOpen} />
      </View>
    );
  }, [BillID, onOpen]);

  const remove = async () => {
    if (!(await DeleteOaNotice(BillID))) return;
    $ShowToast({ type: 'success', text: '删除成功' });
    leave();
  };
  const askToRemove = () => askToDelete('确定删除该公告吗？', remove);
  return (
    <>
      <CustomScrollView>
        {content ? (
          <Card style={styles.card}>
            <Text kind="pageTitle" role="heading">
              {textOf(content.Title)}
            </Text>
            <Text kind="note">{bylineOf(content)}</Text>
            <Text whole selectable style={styles.text}>
              {textOf(content.Content)}
            </Text>
          </Card>
        ) : (
          <LoadingPlaceholder onRetry={retry} />
        )}
      </CustomScrollView>
      <BillActionSheet
        isOpen={sheet.isOpen}
        onClose={sheet.onClose}
        BillID={BillID}
        actions={[{ text: '删除', onPress: askToRemove }]}
      />
    </>
  );
}

const styles = StyleSheet.create({
  icons: { flexDirection: 'row' },
  card: { gap: space.sm },
  text: { lineHeight: 24 },
});
