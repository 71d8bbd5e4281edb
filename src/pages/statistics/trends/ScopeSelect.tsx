/*
 * Lists units of the company, each with a small curve, a score and a change, and opens the sales
 * report on a tap. The page's `name` parameter chooses only the heading of the first column; the
 * rows are the same for each scope. All rows draw the same curve, whose path is worked out once
 * when the module loads.
 */
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { Card } from '@/components/ui/Card';
import { Divider } from '@/components/ui/Divider';
import { Text } from '@/components/ui/Text';
import { AppColor, ink, radius, space } from '@/components/ui/theme';
import { Path, Svg } from '@/platform/svg';
import { openPage, usePageParams } from '@/services/navigation';

const scopes: Readonly<Record<string, string>> = {
  Company: '分公司',
  TaiTou: '抬头',
  PingTai: '平台',
  RoleGroup: '部门',
};

/** Samples, until the server can tell how its companies, letterheads, platforms and departments do. */
const units = [
  { id: 1, company: '深圳总公司', AdminID: '1001' },
  { id: 2, company: '上海分公司', AdminID: '1002' },
  { id: 3, company: '香港分公司', AdminID: '1003' },
];
const course = [100, 120, 210, 250, 320, 310, 270, 240, 130, 120, 100, 210];

/** Leads from a part of the company to its sales trend. */
export default function ScopeSelect() {
  const { name = '' } = usePageParams<{ name: string }>();
  // A name that is no key of `scopes` gets the fallback text, which then stands in the heading
  // before 名称.
  const scope = scopes[name] ?? '传入的name不匹配';
  return (
    <ScrollView>
      <Card style={styles.card}>
        <View style={styles.row}>
          <Text kind="note" style={styles.name}>
            {scope}名称
          </Text>
          <View style={styles.course} />
          <Text kind="note" style={styles.score}>
            分数
          </Text>
          <Text kind="note" style={styles.change}>
            涨跌幅
          </Text>
        </View>
        {units.map(({ id, company, AdminID }) => (
          <View key={id}>
            <Divider />
            <Pressable role="button" onPress={() => openPage('Week_Sales_Manager')} style={styles.row}>
              <Text style={styles.name}>{company}</Text>
              <View style={styles.course}>
                <Sparkline />
              </View>
              <Text numberOfLines={1} style={styles.score}>
                {id}
              </Text>
              <Text tone="white" style={[styles.change, styles.badge]}>
                {AdminID}
              </Text>
            </Pressable>
          </View>
        ))}
      </Card>
    </ScrollView>
  );
}

const size = { width: 68, height: 60 };
/**
 * The course is drawn twice in a row, which makes 24 points. They lie 2.5 apart from x = 10 to
 * 67.5, just inside the width of 68. Heights are turned over because y grows downwards: 100 lies
 * at 60 × (1 − 100/600) = 50, and 320 at 28.
 */
const points = [...course, ...course]
  .map((value, place) => `${10 + place * 2.5},${size.height * (1 - value / 600)}`)
  .join('L');

/**
 * The first path goes from the last point down to the bottom edge and back to the first x, to
 * close the area for the fill. Its `V60H10` repeats the height in `size` and the start in
 * `points`, so these must change together.
 */
const Sparkline = () => (
  <Svg {...size} style={styles.sparkline} aria-hidden>
    <Path d={`M${points}V60H10Z`} fill="rgba(255,0,0,0.15)" />
    <Path d={`M${points}`} fill="none" stroke="rgba(255,0,0,0.8)" />
  </Svg>
);

/**
 * The heading and the rows use the same column styles, which keeps them in line.
 */
const styles = StyleSheet.create({
  card: { paddingVertical: 0 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    minHeight: 44,
    paddingVertical: space.sm,
  },
  name: { width: 84 },
  course: { width: size.width },
  score: { flex: 1, textAlign: 'center' },
  change: { width: 72, textAlign: 'center' },
  badge: { paddingVertical: 1, borderRadius: radius.sm, overflow: 'hidden', backgroundColor: ink.green },
  sparkline: { borderRadius: radius.sm, backgroundColor: AppColor.MainGrey },
});
