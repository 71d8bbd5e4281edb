import dayjs from 'dayjs';
import { useState } from 'react';
import { View } from 'react-native';
import { useDraft, type Draft } from '@/components/form/useDraft';
import { Btn } from '@/components/ui/Btn';
import { ListMenu } from '@/components/ui/Card';
import { EmptyState } from '@/components/ui/EmptyState';
import { Foot } from '@/components/ui/Foot';
import { FormScroll } from '@/components/ui/FormScroll';
import { ListItem } from '@/components/ui/ListItem';
import { LoadingPlaceholder } from '@/components/ui/LoadingPlaceholder';
import { useDateChoice } from '@/components/ui/pickers/DateIos';
import { useRequest } from '@/components/useRequest';
import type { WifiInfo } from '@/platform/wifi';
import { $ShowToast } from '@/services/events';
import { quietly } from '@/services/http';
import { openPage } from '@/services/navigation';
import { hoursOf, isOffice, unread, usual, workdaysOf, workdayText } from './office';
import {
  GetAttendanceGroupListDetail,
  ruling,
  SaveAttendanceSetting,
  type AttendanceGroup,
} from './requests';
import { WorkDays } from './WorkDays';

const first: AttendanceGroup = {
  AttendanceGroupName: '默认打卡',
  AttendanceType: '固定班制',
  ...usual,
  AttendanceMethod: 'WiFi打卡',
  WifiName: '',
  BssID: '',
};

/** Whoever comes back while it is being saved begins with what has been saved. Colleagues may be setting it, too. */
const freshness = { changes: [ruling], stands: 0 };

/** The rule by which the company's staff clock in. */
export default function ClockIn_Setting() {
  const { content: stored, retry, reload, patch } = useRequest(GetAttendanceGroupListDetail, freshness);
  const form = useDraft<Partial<AttendanceGroup>>({});
  // A rule that can't be read may be there all the same: a new one would take its place.
  if (!stored) return <LoadingPlaceholder onRetry={retry} />;

  const { start, end } = hoursOf(stored);
  const rule: AttendanceGroup = {
    ...first,
    AttendanceStartTime: start,
    AttendanceEndTime: end,
    AttendanceWorkdays: stored.AttendanceWorkdays ?? first.AttendanceWorkdays,
    WifiName: stored.WifiName ?? '',
    BssID: stored.BssID ?? '',
  };
  const group = { ...rule, ...form.value };
  /** What is confirmed as it was when the user began to choose is no change: a colleague's may have followed. */
  const change = (edit: Partial<AttendanceGroup>) => {
    const isSame = JSON.stringify({ ...rule, ...edit }) === JSON.stringify(rule);
    const without = (now: object) =>
      Object.fromEntries(Object.entries(now).filter(([name]) => !(name in edit)));
    form.enter((now) => (isSame ? without(now) : { ...now, ...edit }));
  };
  const chooseWifi = () =>
    openPage('ClockInAddWiFi', {
      SelectWiFi: (wifi: WifiInfo) =>
        change({ BssID: isOffice(wifi, rule) ? rule.BssID : wifi.BSSID, WifiName: wifi.SSID }),
    });
  if (!group.BssID) {
    return (
      <EmptyState
        icon="material/wifi-plus"
        text={'暂无Wi-Fi列表，\n可通过添加打卡Wi-Fi，开启此功能'}
        action="添加办公 Wi-Fi"
        onPress={chooseWifi}
      />
    );
  }
  /** From here on it is the server's, though reading it again may fail. */
  const noteSaved = () => {
    patch(() => group);
    return quietly(reload);
  };
  return <Rule {...{ form, group, change, chooseWifi, noteSaved }} />;
}

interface RuleProps {
  form: Draft<Partial<AttendanceGroup>>;
  group: AttendanceGroup;
  change: (edit: Partial<AttendanceGroup>) => void;
  chooseWifi: () => void;
  noteSaved: () => Promise<void>;
}

function Rule({ form, group, change, chooseWifi, noteSaved }: RuleProps) {
  const { AttendanceStartTime, AttendanceEndTime, WifiName, BssID } = group;
  const start = useTimeChoice(AttendanceStartTime, (time) => change({ AttendanceStartTime: time }));
  const end = useTimeChoice(AttendanceEndTime, (time) => change({ AttendanceEndTime: time }));
  const [chooseDays, setChooseDays] = useState<typeof change>();
  const days = workdaysOf(group);

  const save = async () => {
    if (!BssID) return $ShowToast({ type: 'warning', text: '请选打开wifi，以便获取wifi信息' });
    if ([AttendanceStartTime, AttendanceEndTime].includes(unread)) {
      return $ShowToast({ type: 'warning', text: '请选择考勤时间' });
    }
    await form.submit(
      async () => {
        if (!(await SaveAttendanceSetting(group))) return false;
        $ShowToast({ type: 'success', text: '保存成功' });
        // Whoever has come back meanwhile would change the rule that was read before.
        await noteSaved();
        return true;
      },
      () => form.fill(() => ({})),
    );
  };
  return (
    <View style={{ flex: 1 }}>
      <FormScroll form={form}>
        <ListMenu>
          <ListItem title="考勤组名称" note={group.AttendanceGroupName} />
        </ListMenu>
        <ListMenu>
          <ListItem title="考勤类型" note={group.AttendanceType} />
          <ListItem title="考勤开始时间" note={AttendanceStartTime} onPress={start.ask} />
          <ListItem title="考勤结束时间" note={AttendanceEndTime} onPress={end.ask} />
          <ListItem title="考勤工作日" note={workdayText(days)} onPress={() => setChooseDays(() => change)} />
          <ListItem title="考勤方式" note="Wi-Fi打卡" />
        </ListMenu>
        <ListMenu>
          <ListItem title="Wi-Fi昵称" note={WifiName} onPress={chooseWifi} />
          <ListItem title="BSSID" note={BssID} onPress={chooseWifi} />
        </ListMenu>
      </FormScroll>
      <Foot>
        <Btn acts title="保存配置" onPress={() => void save()} />
      </Foot>
      {start.sheet}
      {end.sheet}
      {chooseDays && (
        <WorkDays
          days={days}
          onClose={() => setChooseDays(undefined)}
          onChoose={(chosen) => chooseDays({ AttendanceWorkdays: chosen.join(',') })}
        />
      )}
    </View>
  );
}

/** Asks for a time of day, as "HH:mm". */
function useTimeChoice(time: string, onChange: (time: string) => void) {
  const [hour, minute] = (time === unread ? usual.AttendanceStartTime : time).split(':').map(Number);
  return useDateChoice(
    dayjs().hour(hour).minute(minute).valueOf(),
    (chosen) => onChange(dayjs(chosen).format('HH:mm')),
    { onlyTime: true },
  );
}
