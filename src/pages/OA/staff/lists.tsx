import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { RowCard } from '@/components/list/cards/parts';
import type { CardProps } from '@/components/list/TabList';
import { Btn } from '@/components/ui/Btn';
import { Icon } from '@/components/ui/Icon';
import { Portrait } from '@/components/ui/Portrait';
import { Text } from '@/components/ui/Text';
import { AppColor, space } from '@/components/ui/theme';
import { showError } from '@/services/constants';
import { openPage } from '@/services/navigation';
import { AllData, dateLabel, waitingFor, type StaffRecord } from './records';

export interface StaffTab {
  title?: string;
  rows: readonly StaffRecord[];
  card: ComponentType<CardProps<StaffRecord>>;
}

interface StaffListDefinition {
  /** Of the search box, if the list has one. */
  placeholder?: string;
  /** Beside the titles stands how many there are. */
  counted?: boolean;
  tabs: readonly StaffTab[];
}

/** The card of a colleague with this second line, whose texts stay whole; the step that waits can be confirmed on it. */
const staffCard = (line: (person: StaffRecord) => string[], confirms = false) =>
  function StaffCard({ row: person }: CardProps<StaffRecord>) {
    const { id, Name, currentStatus } = person;
    return (
      <RowCard holdsButtons={confirms} onPress={() => openPage('PersonDetail', { id })}>
        <View style={styles.row}>
          <Portrait given name={Name} size={44} />
          <View style={styles.texts}>
            <Text kind="title" numberOfLines={1}>
              {Name}
            </Text>
            <View style={styles.line}>
              {line(person).map((text) => (
                <Text key={text} kind="label">
                  {text}
                </Text>
              ))}
            </View>
          </View>
          {confirms ? (
            <Btn
              quiet
              title={`确认${currentStatus.slice(1)}`}
              onPress={() => showError()}
              btnStyle={styles.confirm}
            />
          ) : (
            <Icon name="ion/chevron-forward" size={16} color={AppColor.ColorGrey} />
          )}
        </View>
      </RowCard>
    );
  };

const account = staffCard(({ UserNo, Mobile }) => [`${UserNo || '-'} | ${Mobile || '-'}`]);
const toDo = staffCard((person) => [`${dateLabel(person)}：`, person.date], true);
const dated = (label: string) => staffCard(({ date }) => [`${label}：`, date]);

/** By the key of the page. */
export const staffLists: Readonly<Record<string, StaffListDefinition>> = {
  Roster: {
    placeholder: '通过姓名、工作邮箱、手机号码搜索人员',
    counted: true,
    tabs: [
      { title: '全部', rows: AllData, card: account },
      { title: '正式', rows: waitingFor('待离职'), card: account },
      { title: '实习', rows: waitingFor('待转正'), card: account },
      { title: '其他', rows: waitingFor('待入职'), card: account },
    ],
  },
  ToDoList: {
    counted: true,
    tabs: [
      { title: '全部', rows: AllData, card: toDo },
      { title: '待入职', rows: waitingFor('待入职'), card: toDo },
      { title: '待转正', rows: waitingFor('待转正'), card: toDo },
      { title: '待离职', rows: waitingFor('待离职'), card: toDo },
    ],
  },
  InductionManage: { tabs: [{ rows: AllData, card: dated('入职日期') }] },
  BecomeMemberManage: { tabs: [{ rows: AllData, card: dated('转正日期') }] },
  LeaveMangae: {
    tabs: [
      { title: '待离职', rows: AllData, card: dated('离职日期') },
      { title: '离职', rows: AllData, card: staffCard(({ date }) => [`${date} 离职`]) },
    ],
  },
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.md },
  texts: { flex: 1, gap: 2 },
  line: { flexDirection: 'row', flexWrap: 'wrap' },
  confirm: { marginTop: 0 },
});
