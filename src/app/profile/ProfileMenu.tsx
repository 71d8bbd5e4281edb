/*
 * Offers shortcuts to search and reports above a list of settings, feedback and account entries.
 * The user's role decides which shortcuts appear, and a request for the latest version decides
 * both the note on the update entry and what pressing it does. That answer has three states, so
 * undefined must not be treated as false.
 */
import { Pressable, StyleSheet } from 'react-native';
import type { IconName } from '@/components/ui/Icon';
import { IconTile } from '@/components/ui/IconTile';
import { Card, ListMenu } from '@/components/ui/Card';
import { useDeed } from '@/components/ui/Deed';
import { ListItem } from '@/components/ui/ListItem';
import { Text } from '@/components/ui/Text';
import { AppColor, space } from '@/components/ui/theme';
import { useRequest } from '@/components/useRequest';
import { showAlert } from '@/platform/alert';
import { AppVersion } from '@/services/constants';
import { $AppUpgrade } from '@/services/events';
import { openPage } from '@/services/navigation';
import { endSession } from '@/services/session';
import { useUser } from '@/services/state';
import { isAppVersionUpdate, latestVersion } from '@/services/versions';

/**
 * The label is also the React key, so it has to be unique within the row.
 */
interface Shortcut {
  label: string;
  icon: IconName;
  color: string;
  open: () => void;
}

const report = (label: string, icon: IconName, color: string, type: 'date' | 'week' | 'month'): Shortcut => ({
  label,
  icon,
  color,
  // The three reports share one page; the type passed here tells it which period to show.
  open: () => openPage('ReportList', { type }),
});

/**
 * Stands apart from the reports because one role gets the row without it.
 */
const search: Shortcut = {
  label: '搜索',
  icon: 'ion/search',
  color: AppColor.MianColor,
  open: () => openPage('SearchPage'),
};
const reports = [
  report('日报', 'material/calendar-today', AppColor.colorGreen, 'date'),
  report('周报', 'material/calendar-week', AppColor.colorYellow, 'week'),
  report('月报', 'material/calendar-month', AppColor.colorPopular, 'month'),
];

/** The profile menu. */
export function ProfileMenu() {
  const { app_role } = useUser();
  // Only a definite false brings the alert that the app is up to date. While the answer is
  // undefined, the entry shows no note and a press still opens the upgrade dialogue, as it does
  // for true.
  const newerExists = useUpdateState();
  const logOut = useDeed(endSession);
  // The role 'houqin' gets three shortcuts, every other one four, with search in front.
  const shortcuts = app_role === 'houqin' ? reports : [search, ...reports];
  return (
    <>
      <Card style={styles.shortcuts}>
        {shortcuts.map(({ label, icon, color, open }) => (
          <Pressable key={label} accessibilityRole="button" onPress={open} style={styles.shortcut}>
            <IconTile {...{ icon, color }} />
            <Text>{label}</Text>
          </Pressable>
        ))}
      </Card>
      <ListMenu>
        <ListItem
          title="检测更新"
          note={newerExists !== undefined && <UpdateState newerExists={newerExists} />}
          onPress={() =>
            newerExists === false ? showAlert('提示', '当前已是最新版本') : $AppUpgrade({ visible: true })
          }
        />
        <ListItem title="问题反馈" onPress={() => openPage('BugFeedback')} />
        <ListItem title="意见反馈" onPress={() => openPage('ProblemFeedback')} />
        <ListItem title="通用设置" onPress={() => openPage('SettingPage')} />
        <ListItem title="关于我们" onPress={() => openPage('About')} />
        <ListItem title="退出登录" onPress={logOut} />
      </ListMenu>
    </>
  );
}

/**
 * Rendered only once the answer is known, so it needs no text for waiting.
 */
function UpdateState({ newerExists }: { newerExists: boolean }) {
  return (
    <Text kind="note" tone={newerExists ? 'red' : 'quiet'}>
      {newerExists ? '当前已有新版本，请更新' : '已是最新版本'}
    </Text>
  );
}

/** Whether a newer version exists, asked whenever the tab comes to the front; undefined until that is known. */
function useUpdateState(): boolean | undefined {
  const { content } = useRequest(latestVersion);
  // Without content the undefined is passed on, instead of being compared as if it were a version.
  return content && isAppVersionUpdate(AppVersion, content.appVersion);
}

/**
 * Each shortcut takes a fifth of the row: four fill 80% and three 60%, and the rest is spread
 * evenly around them.
 */
const styles = StyleSheet.create({
  shortcuts: { flexDirection: 'row', justifyContent: 'space-evenly', paddingVertical: 20 },
  shortcut: { width: '20%', alignItems: 'center', gap: space.sm },
});
