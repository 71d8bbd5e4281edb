import dayjs from 'dayjs';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { Card } from '@/components/ui/Card';
import type { IconName } from '@/components/ui/Icon';
import { IconTile } from '@/components/ui/IconTile';
import { MenuTile, MenuTiles } from '@/components/ui/MenuTile';
import { usePageInsets } from '@/components/ui/pageInsets';
import { IconButton, WordButton } from '@/components/ui/Press';
import { Text } from '@/components/ui/Text';
import { AppColor, ink, edge, space } from '@/components/ui/theme';
import { BlockTitle } from '@/components/ui/Titles';
import { useLeave } from '@/components/useLeave';
import { showError } from '@/services/constants';
import { openPage, type PageTaking } from '@/services/navigation';
import { useUser } from '@/services/state';
import { staffLists } from './lists';
import { waitingFor, type StaffRecord } from './records';

interface Step {
  status: StaffRecord['currentStatus'];
  title: string;
  icon: IconName;
  color: string;
  page: PageTaking<undefined>;
}

const steps: readonly Step[] = [
  {
    status: '待入职',
    title: '入职管理',
    icon: 'ion/person-add',
    color: AppColor.MianColor,
    page: 'InductionManage',
  },
  {
    status: '待转正',
    title: '转正管理',
    icon: 'ion/ribbon',
    color: ink.green,
    page: 'BecomeMemberManage',
  },
  { status: '待离职', title: '离职管理', icon: 'ion/exit', color: '#f78180', page: 'LeaveMangae' },
];

function greeting(): string {
  const hour = dayjs().hour();
  return hour < 12 ? '上午好' : hour < 18 ? '下午好' : '晚上好';
}

/** The way to all that concerns staff. */
export default function PersonnelManagement() {
  const leave = useLeave();
  const { top, bottom } = usePageInsets();
  const { UserName } = useUser();
  return (
    <View style={styles.page}>
      <View style={[styles.band, { paddingTop: top }]}>
        <View style={styles.buttons}>
          <IconButton
            icon="ion/ellipsis-horizontal"
            label="更多"
            color={AppColor.ColorW}
            onPress={() => showError()}
          />
          <IconButton icon="ion/close" label="关闭" size={26} color={AppColor.ColorW} onPress={leave} />
        </View>
        <Text kind="headline" role="heading" tone="white" numberOfLines={2}>
          {[greeting(), UserName].filter(Boolean).join('，')}
        </Text>
        <Text tone="white">Tessary人事，简单易用的人事助手</Text>
      </View>
      <ScrollView contentContainerStyle={{ paddingBottom: bottom + edge.card }}>
        <View style={styles.title}>
          <BlockTitle title="近期待办">
            <WordButton
              inline
              title="查看全部"
              tone="quiet"
              icon="ion/chevron-forward"
              onPress={() => openPage('ToDoList', { offset: 0 })}
            />
          </BlockTitle>
        </View>
        <MenuTiles>
          {steps.map(({ status, icon, color }, place) => (
            <MenuTile
              key={status}
              name={status}
              title={`${waitingFor(status).length}人`}
              {...{ icon, color }}
              onPress={() => openPage('ToDoList', { offset: place + 1 })}
            />
          ))}
        </MenuTiles>
        <Card>
          <BlockTitle title="花名册" />
          <View style={styles.row}>
            {staffLists.Roster.tabs.map(({ title, rows }, offset) => (
              <Pressable
                key={title}
                accessibilityRole="button"
                onPress={() => openPage('Roster', { offset })}
                style={({ pressed }) => [styles.cell, pressed && styles.pressed]}
              >
                <Text kind="figure">{rows.length}</Text>
                <Text kind="label">{title}</Text>
              </Pressable>
            ))}
          </View>
        </Card>
        <Card>
          <BlockTitle title="基础人事" />
          <View style={styles.row}>
            {steps.map(({ title, icon, color, page }) => (
              <Pressable
                key={title}
                accessibilityRole="button"
                onPress={() => openPage(page)}
                style={({ pressed }) => [styles.cell, pressed && styles.pressed]}
              >
                <IconTile {...{ icon, color }} size={48} />
                <Text kind="label">{title}</Text>
              </Pressable>
            ))}
          </View>
        </Card>
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: AppColor.MainGrey },
  band: {
    gap: space.xs,
    paddingHorizontal: edge.text,
    paddingBottom: space.xl,
    backgroundColor: AppColor.MianColor,
  },
  buttons: { flexDirection: 'row', alignSelf: 'flex-end', marginRight: -space.md },
  title: { marginTop: edge.inside, marginHorizontal: edge.text },
  row: { flexDirection: 'row' },
  cell: { flex: 1, alignItems: 'center', gap: space.xs, paddingVertical: space.sm },
  pressed: { opacity: 0.6 },
});
