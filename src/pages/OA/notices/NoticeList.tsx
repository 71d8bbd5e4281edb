import { Pressable, StyleSheet, View } from 'react-native';
import { TabList, type CardProps } from '@/components/list/TabList';
import { usePages } from '@/components/list/usePages';
import { AddButton } from '@/components/ui/AddButton';
import { Card } from '@/components/ui/Card';
import { Text } from '@/components/ui/Text';
import { space } from '@/components/ui/theme';
import { textOf } from '@/services/format';
import { openPage } from '@/services/navigation';
import type { BillRecord } from '@/services/rows';
import { GetOaNoticeList, notices } from './requests';

export const bylineOf = ({ UserName, CreateTime }: BillRecord) =>
  `${textOf(UserName)}于${textOf(CreateTime)}提交`;

/** What the company tells its staff. */
export default function NoticeList() {
  const pages = usePages(GetOaNoticeList, { changes: [notices] });
  return (
    <View style={styles.page}>
      <TabList pages={pages} card={NoticeCard} underTotals />
      <AddButton label="发布公告" onPress={() => openPage('GongGaoEdit')} />
    </View>
  );
}

const NoticeCard = ({ row }: CardProps<BillRecord>) => (
  <Pressable
    accessibilityRole="button"
    onPress={() => openPage('GongGaoDetail', { BillID: textOf(row.BillID) })}
  >
    <Card style={styles.card}>
      <Text kind="title" strong>
        {textOf(row.Title)}
      </Text>
      <Text kind="note">{bylineOf(row)}</Text>
      <Text>{textOf(row.Content)}</Text>
    </Card>
  </Pressable>
);

const styles = StyleSheet.create({ page: { flex: 1 }, card: { gap: space.xs } });
