import dayjs from 'dayjs';
import { useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { BillFormTab } from '@/components/record/BillFormTab';
import { Card } from '@/components/ui/Card';
import { Portrait } from '@/components/ui/Portrait';
import { IconButton } from '@/components/ui/Press';
import { Tag } from '@/components/ui/Tag';
import { Text } from '@/components/ui/Text';
import { AppColor, edge, space } from '@/components/ui/theme';
import { showError } from '@/services/constants';
import { usePageParams } from '@/services/navigation';
import { Progress } from './Progress';
import { periodOf, progressOf, sampleTarget, type Target } from './targets';

export interface ShopTargetDetailParams {
  target: Target;
}

/** Examples of what counts towards a target: the server has none yet. */
const sampleDocument = {
  kind: '销',
  PENO: 'XS260108001',
  code: 'KH01',
  order: 'PO100200',
  owner: '示例用户',
  date: '2026.01.08',
  amount: '128,600',
};
const sampleProgress = [
  { progress: 37, time: '2026-03-02 16:20', total: 12 },
  { progress: 25, time: '2026-02-10 09:05', total: 25 },
  { progress: 0, time: '2026-01-04 10:00', total: 0 },
];

/** How far a target has come. */
export default function ShopTargetDetail() {
  const { target = sampleTarget } = usePageParams<ShopTargetDetailParams>();
  const [inFront, setInFront] = useState(0);
  const tabs: [name: string, body: ReactNode][] = [
    ['单据', <RelatedDocument key="单据" />],
    ['统计', <Text key="统计">123</Text>],
    ['进展', <ProgressRecords key="进展" />],
  ];
  return (
    <ScrollView>
      <View style={styles.head}>
        <View style={styles.row}>
          <Tag text="进行中" />
          <Text kind="title" tone="white" strong style={styles.fill}>
            {`${periodOf(target)} 销售目标`}
          </Text>
          <IconButton
            icon="ion/ellipsis-vertical"
            label="更多"
            color={AppColor.ColorW}
            onPress={() => showError()}
          />
        </View>
        <Progress value={progressOf(target)} tone="white" />
        <Text kind="note" tone="white">
          {`${target.owner} | ${dayjs(target.end).format('YYYY.MM')} 截止`}
        </Text>
      </View>
      <BillFormTab tabs={tabs.map(([name]) => ({ name }))} inFront={inFront} onSelect={setInFront} />
      <Card>{tabs[inFront][1]}</Card>
    </ScrollView>
  );
}

const RelatedDocument = () => {
  const { kind, PENO, code, order, owner, date, amount } = sampleDocument;
  return (
    <View style={styles.row}>
      <Portrait name={kind} size={36} />
      <View style={styles.fill}>
        <Text kind="title" strong>{`${PENO} | ${code}`}</Text>
        <Text kind="note">{`${order} | ${owner} | ${date}`}</Text>
      </View>
      <Text kind="figure" tone="blue">{`¥${amount}`}</Text>
    </View>
  );
};

const ProgressRecords = () => (
  <View style={styles.records}>
    <Tag text="目标进展" />
    {sampleProgress.map(({ progress, time, total }, place) => (
      <View key={time} style={styles.row}>
        <View style={[styles.dot, place === 0 && styles.newest]} />
        <View style={styles.fill}>
          <View style={styles.row}>
            <Text strong>{`${progress}%`}</Text>
            {total > 0 && <Text tone="green">{`↑${total}%`}</Text>}
          </View>
          <Text kind="note">{dayjs(time).format('YYYY.M.D HH:mm')}</Text>
        </View>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  head: {
    gap: space.sm,
    paddingHorizontal: edge.text,
    paddingVertical: edge.inside,
    backgroundColor: AppColor.MianColor,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
  fill: { flex: 1 },
  records: { alignItems: 'flex-start', gap: space.md },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: AppColor.placeholderGrey },
  newest: { backgroundColor: AppColor.MianColor },
});
