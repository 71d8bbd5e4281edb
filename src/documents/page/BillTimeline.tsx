import dayjs from 'dayjs';
import { Pressable, StyleSheet, View } from 'react-native';
import { textOf } from '@/services/format';
import type { BillRecord } from '@/services/rows';
import { Text } from '@/components/ui/Text';
import { AppColor, radius, space } from '@/components/ui/theme';
import { hasPage, openBill } from '../catalogue';
import { LoadingPlaceholder } from '@/components/ui/LoadingPlaceholder';
import { GetBill_StatesView } from './requests';
import { useAnswer, type BillOnScreen } from './useAnswer';

/** Date and time come apart, with or without a blank between them. */
export function momentOf({ PEDate, Time }: BillRecord): string {
  const [date, time] = [PEDate, Time].map((part) => textOf(part).trim());
  const moment = dayjs(`${date} ${time}`.trim());
  return moment.isValid() ? moment.format('YYYY-MM-DD HH:mm') : `${date} ${time}`.trim();
}

/** How far the document has come, step by step; a step may be a document of its own. */
export function BillTimeline(bill: BillOnScreen) {
  const { content, retry } = useAnswer(GetBill_StatesView, bill);
  return (
    <View style={styles.page}>
      {content?.map((row, index) => (
        <Step
          key={index}
          row={row}
          last={index === content.length - 1}
          // The step of the open document leads nowhere.
          leads={String(row.BillID) !== String(bill.BillID) && hasPage(row.BillPage)}
        />
      ))}
      {!content?.length && <LoadingPlaceholder isEmpty={!!content} onRetry={content ? undefined : retry} />}
    </View>
  );
}

function Step({ row, last, leads }: { row: BillRecord; last: boolean; leads: boolean }) {
  return (
    <View style={styles.step}>
      <View style={styles.marker}>
        <View style={[styles.point, last && styles.lastPoint]} />
        {!last && <View style={styles.line} />}
      </View>
      <View style={styles.card}>
        <Text strong numberOfLines={1}>
          {textOf(row.Name)}
        </Text>
        <Pressable
          accessibilityRole={leads ? 'button' : undefined}
          disabled={!leads}
          onPress={() => openBill(row)}
        >
          <View style={styles.document}>
            <Text tone={leads ? 'blue' : 'quiet'}>{textOf(row.PENO)}</Text>
            {!!row.UseTime && <Text kind="note">{`【用时${String(row.UseTime)}】`}</Text>}
          </View>
          <Text kind="note">{momentOf(row)}</Text>
        </Pressable>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { paddingHorizontal: space.lg, paddingVertical: space.lg, backgroundColor: AppColor.MainGrey },
  step: { flexDirection: 'row', gap: space.md },
  marker: { alignItems: 'center', width: 12 },
  point: {
    width: 10,
    height: 10,
    marginTop: space.lg,
    borderRadius: 5,
    backgroundColor: AppColor.MianColor,
  },
  lastPoint: { borderWidth: 2, borderColor: AppColor.MianColor, backgroundColor: AppColor.ColorW },
  /** Two borders with nothing between them: every platform draws dashes only all around. */
  line: {
    flex: 1,
    width: 0,
    marginTop: space.xs,
    marginBottom: -space.md,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: AppColor.LightMain,
  },
  card: {
    flex: 1,
    gap: space.xs,
    marginBottom: space.md,
    padding: space.md,
    borderRadius: radius.lg,
    backgroundColor: AppColor.ColorW,
  },
  document: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
});
