import dayjs from 'dayjs';
import { useCallback, useEffect, useState, type ReactNode } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { PullRefreshHeader } from '@/components/list/PullRefreshHeader';
import { Btn } from '@/components/ui/Btn';
import { Icon } from '@/components/ui/Icon';
import { WordButton } from '@/components/ui/Press';
import { Tag } from '@/components/ui/Tag';
import { Portrait } from '@/components/ui/Portrait';
import { Text } from '@/components/ui/Text';
import { AppColor, edge, ink, radius, space } from '@/components/ui/theme';
import { useRequest } from '@/components/useRequest';
import { useToday } from '@/components/useToday';
import { useUnderWay } from '@/components/useUnderWay';
import { showAlert } from '@/platform/alert';
import { askFor } from '@/platform/permissions';
import { currentWifi, type WifiInfo } from '@/platform/wifi';
import { showFailure } from '@/services/ask';
import { showError } from '@/services/constants';
import { addressHere } from '@/services/geocoder';
import { quietly } from '@/services/http';
import { openPage } from '@/services/navigation';
import { forUser } from '@/services/session';
import { useUser } from '@/services/state';
import { whenBack } from '@/services/whenBack';
import { clockOf, hoursOf, isOffice, unread, weekdayOf, workdaysOf } from './office';
import {
  AddAttendanceGroupListDetail,
  GetAttendanceGroupListDetail,
  GetAttendanceUserClock,
  punching,
  ruling,
  type AttendanceGroup,
  type ClockRecord,
} from './requests';
import { SuccessCard } from './SuccessCard';

type Duty = ClockRecord['Type'];

/** Where the user clocks in and out, as long as the phone is in the office's network. Each day begins anew. */
export default function ClockIn_Home() {
  return <WorkingDay key={useToday()} />;
}

function WorkingDay() {
  const { office, wifi, punches, known, missing, reload, readWifi, readAgain } = useAttendance();
  const { start, end } = hoursOf(office);
  // Before the punches are known again the server would take a second one for the end of the day.
  const [busy, attend] = useUnderWay('punch', readAgain);
  const [made, setMade] = useState<Partial<Record<Duty, string>>>({});
  const [done, setDone] = useState(false);

  const punch = (Type: Duty) =>
    attend(async () => {
      if (Type === '2' && !(await endsDay(end))) return;
      // The user may have left since.
      const time = isOffice(await readWifi(), office) && (await record(Type));
      if (!time) return;
      setMade((others) => ({ ...others, [Type]: time }));
      setDone(true);
    });

  const inRange = isOffice(wifi, office);
  const card = { office, known, missing, inRange, busy, onPress: punch, onRetry: reload };
  const [on = made[1], off = made[2]] = punches;
  return (
    <View style={styles.page}>
      <Greeting />
      {done ? (
        <SuccessCard onKnow={() => setDone(false)} />
      ) : (
        <ScrollView
          refreshControl={<PullRefreshHeader onRefresh={reload} />}
          contentContainerStyle={styles.steps}
        >
          <Step title={`上班${start}`} followed>
            <PunchCard {...card} Type="1" time={on} />
          </Step>
          <Step title={`下班${end}`}>
            {on ? (
              <PunchCard {...card} Type="2" time={off} />
            ) : (
              <View style={styles.card}>
                <Text kind="label">未开始</Text>
              </View>
            )}
          </Step>
        </ScrollView>
      )}
    </View>
  );
}

/** Whoever leaves before his time has to mean it: the day is over then. */
const endsDay = (end: string) =>
  new Promise<boolean>((answer) => {
    if (end === unread || dayjs().format('HH:mm') >= end) return answer(true);
    showAlert('提示', `下班时间是${end}，确定现在打下班卡吗？`, [
      { text: '取消', style: 'cancel', onPress: () => answer(false) },
      { text: '确定', onPress: () => answer(true) },
    ]);
  });

const readPunches = () => GetAttendanceUserClock(new Date());

const nowhere: WifiInfo = { BSSID: '', SSID: '' };

function useAttendance() {
  const office = useRequest(GetAttendanceGroupListDetail, { changes: [ruling] });
  const punches = useRequest(readPunches, { changes: [punching] });
  const [wifi, setWifi] = useState<WifiInfo>();
  const readWifi = useCallback(async () => {
    const found = await forUser(currentWifi).catch(() => nowhere);
    setWifi(found);
    return found;
  }, []);
  useEffect(() => {
    // Without it no phone tells its network.
    void askFor('location').then(readWifi, readWifi);
    // Opened on the way to work, the page is still there in the office.
    return whenBack(() => void readWifi());
  }, [readWifi]);

  const reload = () => Promise.all([office.reload(), punches.reload(), readWifi()]);
  const isMissing = ({ failed, content }: typeof office | typeof punches) => failed && !content;
  // Punches that couldn't be read anew may be more by now.
  const missing = isMissing(office) ? '考勤规则' : punches.failed ? '打卡记录' : undefined;
  return {
    office: office.content ?? {},
    wifi,
    punches: punches.content ?? [],
    // Whoever has clocked in already shall not do so again.
    known: !missing && !office.waiting && !punches.waiting && !!wifi,
    missing,
    reload,
    readWifi,
    /** Unseen: the user hasn't asked for it. */
    readAgain: () => quietly(punches.reload),
  };
}

/** The time of the punch, once the server has it. Of any failure the user has been told. */
async function record(Type: Duty): Promise<string | undefined> {
  let ClockAddress: string;
  try {
    ClockAddress = await addressHere();
  } catch (reason) {
    showFailure(reason, '定位失败，请重试');
    return undefined;
  }
  const now = dayjs();
  const reply = await AddAttendanceGroupListDetail({
    ClockDate: now.format('YYYY-MM-DD'),
    ClockWeek: weekdayOf(now),
    ClockTime: now.toISOString(),
    ClockResults: '打卡',
    ClockAddress,
    Type,
    ClockMethod: 'WiFi打卡',
    ClockRemarks: '打卡备注',
  });
  return reply && now.toISOString();
}

function Greeting() {
  const { UserName = '' } = useUser();
  return (
    <View style={styles.greeting}>
      <Portrait given name={UserName} size={48} />
      <View style={styles.texts}>
        <Text kind="title" strong numberOfLines={1}>
          你好，{UserName}
        </Text>
        <Text kind="label">体验打卡</Text>
      </View>
      <WordButton inline title="考勤规则" onPress={() => showError()} />
    </View>
  );
}

/** A time of the working day. A line leads on to the one that follows. */
const Step = ({ title, followed, children }: { title: string; followed?: boolean; children: ReactNode }) => (
  <View style={styles.step}>
    <View style={styles.rail}>
      <View style={styles.dot} />
      {followed && <View style={styles.line} />}
    </View>
    <View style={styles.texts}>
      <Text kind="blockTitle">{title}</Text>
      {children}
    </View>
  </View>
);

interface PunchHintProps {
  office: Partial<AttendanceGroup>;
  /** Whether the server and the phone have answered: nothing is said of the user before. */
  known: boolean;
  /** What couldn't be read. */
  missing?: string;
  inRange: boolean;
  onRetry: () => unknown;
}

interface PunchCardProps extends PunchHintProps {
  Type: Duty;
  busy: boolean;
  /** When the user has done it. */
  time?: string;
  onPress: (Type: Duty) => void;
}

function PunchCard({ Type, busy, time, onPress, ...hint }: PunchCardProps) {
  const { office, known, inRange } = hint;
  const word = Type === '1' ? '上班' : '下班';
  if (time) {
    return (
      <View style={[styles.card, styles.punched]}>
        <View style={styles.row}>
          <Text kind="title">已打卡 {clockOf(time, 'HH:mm:ss')}</Text>
          <Tag text="考勤" />
        </View>
        <Text kind="label">打卡的Wi-Fi：{nameOf(office)}</Text>
      </View>
    );
  }
  return (
    <View style={styles.card}>
      <Clock />
      <Btn
        acts
        title={busy ? '打卡中...' : inRange || !known ? `${word}打卡` : `${word}无法打卡`}
        disabled={!known || !inRange || busy}
        onPress={() => onPress(Type)}
        btnStyle={styles.button}
      />
      <PunchHint {...hint} />
    </View>
  );
}

const nameOf = ({ WifiName }: Partial<AttendanceGroup>) => WifiName ?? 'WifiName';

/** Why the user may clock in, or may not. */
function PunchHint({ office, known, missing, inRange, onRetry }: PunchHintProps) {
  if (missing)
    return (
      <Pressable accessibilityRole="button" hitSlop={space.md} onPress={() => void onRetry()}>
        <Hint {...warning} text={`${missing}加载失败，请下拉刷新`}>
          <Text tone="blue">重试</Text>
        </Hint>
      </Pressable>
    );
  if (!known) return null;
  if (inRange)
    return (
      <Hint
        icon="ion/checkmark-circle"
        color={AppColor.colorGreen}
        text={`已进入打卡范围：${nameOf(office)}`}
      />
    );
  if (!workdaysOf(office).includes(weekdayOf(dayjs())))
    return <Hint {...warning} text="当前非工作日 无需打卡" />;
  return (
    <Pressable accessibilityRole="link" hitSlop={space.md} onPress={() => openPage('NetWorkAnomaly')}>
      <Hint {...warning} text="未连接指定网络">
        <Text tone="blue">检查</Text>
      </Hint>
    </Pressable>
  );
}

const warning = { icon: 'ion/information-circle', color: AppColor.colorYellow } as const;

interface HintProps {
  icon: 'ion/checkmark-circle' | 'ion/information-circle';
  color: string;
  text: string;
  children?: ReactNode;
}

const Hint = ({ icon, color, text, children }: HintProps) => (
  <View style={styles.row}>
    <Icon name={icon} size={16} color={color} />
    <Text kind="label" style={styles.hint}>
      {text}
    </Text>
    {children}
  </View>
);

function Clock() {
  const [now, setNow] = useState(() => dayjs());
  useEffect(() => {
    const timer = setInterval(() => setNow(dayjs()), 1000);
    return () => clearInterval(timer);
  }, []);
  return <Text kind="headline">{now.format('HH:mm:ss')}</Text>;
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  greeting: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.md,
    padding: edge.inside,
    backgroundColor: AppColor.ColorW,
  },
  texts: { flex: 1, gap: space.xs },
  steps: { padding: edge.inside },
  step: { flexDirection: 'row', gap: space.md },
  rail: { alignItems: 'center', width: 12, paddingTop: 6 },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: AppColor.MianColor },
  line: { flex: 1, width: 2, marginVertical: space.xs, backgroundColor: AppColor.LightMain },
  card: {
    alignItems: 'center',
    gap: space.md,
    marginTop: space.sm,
    marginBottom: space.xl,
    padding: edge.inside,
    borderRadius: radius.lg,
    backgroundColor: AppColor.ColorW,
  },
  punched: { alignItems: 'flex-start' },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
  hint: { flexShrink: 1, color: ink.quiet },
  button: { minWidth: 180, marginTop: 0, borderRadius: radius.pill },
});
