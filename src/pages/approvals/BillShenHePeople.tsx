import { StyleSheet, View } from 'react-native';
import { LoadingPlaceholder } from '@/components/ui/LoadingPlaceholder';
import { Text } from '@/components/ui/Text';
import { AppColor, edge, space } from '@/components/ui/theme';
import { useAnswer, type BillOnScreen } from '@/documents/page/useAnswer';
import { ask, formOf } from '@/services/ask';
import type { BillQuery } from '@/documents/page/requests';
import { rowsOf } from '@/services/rows';

/** What somebody has decided on a document. */
interface ShenHePeopleRow {
  UserName?: string;
  CreateTime?: string;
  AuditState?: string;
  ComboReason?: string;
  Describe?: string;
}

const decisions = async ({ BillPage, BillID }: BillQuery): Promise<ShenHePeopleRow[]> =>
  rowsOf(
    await ask('comm/shenhe.ashx?action=List', { query: { BillPage, Detail: 0, BillID }, body: formOf() }),
  );

/** Who has approved a document or refused it, when and why. */
export function BillShenHePeople(bill: BillOnScreen) {
  const { content, retry } = useAnswer(decisions, bill);
  if (!content?.length) return <LoadingPlaceholder isEmpty={!!content} onRetry={retry} />;
  return (
    <View style={styles.panel}>
      {content.map(({ UserName, CreateTime, AuditState, ComboReason, Describe }, index) => {
        const reason = [ComboReason, Describe].filter(Boolean).join(' ');
        return (
          <View key={index} style={[styles.row, index > 0 && styles.next]}>
            <View style={styles.head}>
              <Text kind="title">{UserName}</Text>
              <Text kind="note">{CreateTime}</Text>
              {AuditState && <Text>{`【${AuditState}】`}</Text>}
            </View>
            {reason !== '' && <Text tone="red">{reason}</Text>}
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { paddingHorizontal: edge.inside, backgroundColor: AppColor.ColorW },
  row: { gap: space.xs, paddingVertical: space.md },
  next: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: AppColor.LightGrey },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: space.sm },
});
