import { StyleSheet, View } from 'react-native';
import { CustomScrollView } from '@/components/list/CustomScrollView';
import { useRecord } from '@/components/record/useRecord';
import { ListMenu } from '@/components/ui/Card';
import { LoadingPlaceholder } from '@/components/ui/LoadingPlaceholder';
import { usePageInsets } from '@/components/ui/pageInsets';
import { Text } from '@/components/ui/Text';
import { edge, space } from '@/components/ui/theme';
import { textOf } from '@/services/format';
import { usePageParams } from '@/services/navigation';
import { handler, requestOfCustomer } from './requests';

export interface CustomerFollowUpsParams {
  VendorID: string;
}

/** Everything that was recorded about one customer. */
export default function CustomerFollowUps() {
  const { VendorID } = usePageParams<CustomerFollowUpsParams>();
  const { content, retry } = useRecord(VendorID, requestOfCustomer, { changes: [handler] });
  const { bottom } = usePageInsets();
  if (!content?.length) return <LoadingPlaceholder isEmpty={!!content} onRetry={retry} />;
  return (
    <CustomScrollView>
      <ListMenu style={{ marginBottom: bottom + edge.card }}>
        {content.map((row) => (
          <View key={textOf(row.BillID)} style={styles.row}>
            <View style={styles.head}>
              <Text strong>{textOf(row.UserName)}</Text>
              <Text kind="note">{textOf(row.CreateTime)}</Text>
            </View>
            <Text>{textOf(row.Content)}</Text>
          </View>
        ))}
      </ListMenu>
    </CustomScrollView>
  );
}

const styles = StyleSheet.create({
  row: { gap: space.xs, paddingVertical: space.md },
  head: { flexDirection: 'row', justifyContent: 'space-between', gap: space.sm },
});
