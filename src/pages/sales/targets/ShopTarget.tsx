import dayjs from 'dayjs';
import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useHeaderRight } from '@/components/pageHeader';
import { AddButton, addButtonRoom } from '@/components/ui/AddButton';
import { Card } from '@/components/ui/Card';
import { Icon, type IconName } from '@/components/ui/Icon';
import { Portrait } from '@/components/ui/Portrait';
import { IconButton } from '@/components/ui/Press';
import { Tag } from '@/components/ui/Tag';
import { Text } from '@/components/ui/Text';
import { AppColor, edge, space } from '@/components/ui/theme';
import { useStored } from '@/components/useStored';
import { showError } from '@/services/constants';
import { thousands } from '@/services/format';
import { openPage } from '@/services/navigation';
import { Progress } from './Progress';
import { ownTargets, periodOf, progressOf, readTargets, sampleTarget, type Target } from './targets';

/** What the user wants to sell, and how far that has come. */
export default function ShopTarget() {
  const [on, setOn] = useState(false);
  useHeaderRight(
    () => (
      <View style={styles.icons}>
        <IconButton
          icon={on ? 'material/toggle-switch' : 'material/toggle-switch-off-outline'}
          label="切换"
          color={on ? AppColor.MianColor : undefined}
          onPress={() => setOn(!on)}
        />
        <IconButton icon="ion/filter" label="筛选" onPress={() => showError()} />
        <IconButton icon="ion/ellipsis-horizontal" label="更多" onPress={() => showError()} />
      </View>
    ),
    [on],
  );

  const [own] = useStored(ownTargets, readTargets);
  return (
    <View style={styles.page}>
      <ScrollView contentContainerStyle={styles.list}>
        <View style={styles.scopes}>
          <Tag text="我负责的" />
          <Tag text="我参与的" tone="quiet" />
        </View>
        {[...own, sampleTarget].map((target) => (
          <TargetCard key={target.updated} target={target} />
        ))}
      </ScrollView>
      <AddButton label="添加销售目标" onPress={() => openPage('AddShopTarget')} />
    </View>
  );
}

function TargetCard({ target }: { target: Target }) {
  const { amount, owner, updated, likes = 0 } = target;
  const sum = amount ? `${thousands(amount)}元` : '--';
  const actions: [IconName, string][] = [
    ['ion/document-text-outline', '进展'],
    ['ion/thumbs-up-outline', String(likes)],
    ['ion/share-social-outline', '分享'],
  ];
  return (
    <Pressable
      accessibilityRole="button"
      onPress={() => openPage('ShopTargetDetail', { target })}
      style={({ pressed }) => pressed && styles.pressed}
    >
      <Card style={styles.card}>
        <View style={styles.head}>
          <Portrait name="O" size={36} />
          <View style={styles.title}>
            <Text kind="title" strong>{`${periodOf(target)}（目标金额：${sum}）`}</Text>
            <Text kind="note">{`${owner} | ${dayjs(updated).format('M.D')}更新`}</Text>
          </View>
        </View>
        <Progress value={progressOf(target)} />
        <View style={styles.actions}>
          {actions.map(([icon, name]) => (
            <View key={icon} style={styles.action}>
              <Icon name={icon} size={16} color={AppColor.Color6} />
              <Text kind="note">{name}</Text>
            </View>
          ))}
        </View>
      </Card>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  icons: { flexDirection: 'row' },
  page: { flex: 1 },
  list: { paddingBottom: addButtonRoom },
  scopes: { flexDirection: 'row', gap: space.sm, marginTop: edge.card, marginHorizontal: edge.text },
  card: { gap: space.sm },
  head: { flexDirection: 'row', alignItems: 'center', gap: space.md },
  title: { flex: 1, gap: space.xs },
  actions: { flexDirection: 'row', marginTop: space.xs },
  action: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: space.xs },
  pressed: { opacity: 0.7 },
});
