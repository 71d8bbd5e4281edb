import { useCallback, useMemo, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import type { Criteria } from '@/components/list/criteria';
import { FilteredList } from '@/components/list/FilteredList';
import { FilterDateSelect } from '@/components/list/filters/presets';
import { TabList, type CardProps } from '@/components/list/TabList';
import { usePages } from '@/components/list/usePages';
import { AddButton } from '@/components/ui/AddButton';
import { Card } from '@/components/ui/Card';
import { Chip } from '@/components/ui/Chip';
import { Portrait } from '@/components/ui/Portrait';
import { Text } from '@/components/ui/Text';
import { AppColor, edge, finger, space } from '@/components/ui/theme';
import { Tick } from '@/components/ui/Tick';
import { useToday } from '@/components/useToday';
import { normalReportDate, textOf } from '@/services/format';
import { openPage, usePageParams } from '@/services/navigation';
import type { BillRecord } from '@/services/rows';
import { StoredHtml } from '../StoredHtml';
import { tryParseJSON } from '../storedText';
import { getBillDate, GetOaWorkList, kindOf, saving, type ReportType, type Span } from './kinds';
import { unreadOf } from './unread';

export interface ReportListParams {
  type: ReportType;
}

const drawer = { blocks: [FilterDateSelect] };
const always: Criteria = { StartBillDate: '', EndBillDate: '' };

/** Reports of one kind, those of others and one's own. */
export default function ReportList() {
  const { type = 'date' } = usePageParams<ReportListParams>();
  const kind = kindOf(type);
  const [span, setSpan] = useState<Span | undefined>(kind.spans[1]);
  const [unread, setUnread] = useState(false);
  const today = useToday();
  const criteria = useMemo(
    () => ({
      BillDateType: 'all',
      BillDateType_text: '所有日期',
      ...(span ? getBillDate(span, today) : always),
    }),
    [span, today],
  );
  return (
    <View style={styles.page}>
      <FilteredList name="汇报" drawerName="ReportBottomDrawer" {...{ criteria, drawer }}>
        {(params) => (
          <>
            <View style={styles.bar}>
              {kind.spans.map((name) => (
                <Chip
                  key={name}
                  role="checkbox"
                  label={name}
                  chosen={name === span}
                  onPress={() => setSpan(name === span ? undefined : name)}
                />
              ))}
              <Pressable
                role="checkbox"
                aria-checked={unread}
                onPress={() => setUnread(!unread)}
                style={styles.unread}
              >
                <Tick on={unread} />
                <Text kind="label">未读</Text>
              </Pressable>
            </View>
            <Text kind="label" style={styles.span}>
              {span ?? '所有'}
            </Text>
            <Reports {...{ type, params, unread }} />
            <AddButton label={`写${kind.name}`} onPress={() => openPage('ReportAdd', { type })} />
          </>
        )}
      </FilteredList>
    </View>
  );
}

interface ReportsProps {
  type: ReportType;
  params: Criteria;
  /** Only those of others that the user hasn't opened. */
  unread: boolean;
}

function Reports({ type, params, unread }: ReportsProps) {
  const kind = kindOf(type);
  const pages = usePages(
    useCallback(
      (page: number) => {
        const request = (pageindex: number) => GetOaWorkList(kind, params, pageindex);
        return unread ? unreadOf(kind, request, page) : request(page);
      },
      [kind, params, unread],
    ),
    { changes: [saving], stands: 0 },
  );
  const ReportCard = useCallback(
    ({ row }: CardProps<BillRecord>) => {
      const [UserName, CreateTime] = [textOf(row.UserName), textOf(row.CreateTime)];
      const Title = `${UserName}的工作${kind.name}`;
      const comments = Array.isArray(row.comments) ? row.comments.length : 0;
      const open = () =>
        openPage('ReportDetail', { id: textOf(row.BillID), type, Title, UserName, CreateTime });
      return (
        <Pressable accessibilityRole="button" onPress={open}>
          <Card style={styles.card}>
            <View style={styles.head}>
              <Portrait name={UserName} />
              <View style={styles.author}>
                <Text kind="title" strong>
                  {Title}
                </Text>
                {CreateTime !== '' && <Text kind="note">{normalReportDate(CreateTime)}</Text>}
              </View>
            </View>
            <StoredHtml text={tryParseJSON(row.Content)} />
            <Text kind="note">
              {`${textOf(row.readCount) || 0}人已读${comments ? ` · ${comments}条评论` : ''}`}
            </Text>
          </Card>
        </Pressable>
      );
    },
    [kind, type],
  );
  return <TabList pages={pages} card={ReportCard} underTotals />;
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.sm,
    paddingHorizontal: edge.inside,
    backgroundColor: AppColor.ColorW,
  },
  span: { paddingTop: space.md, paddingHorizontal: edge.text },
  unread: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    minHeight: finger,
    marginLeft: 'auto',
  },
  card: { gap: space.sm },
  head: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
  author: { flex: 1 },
});
