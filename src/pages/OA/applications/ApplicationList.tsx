import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { CardHead, CardLines, RowCard } from '@/components/list/cards/parts';
import { FilteredList } from '@/components/list/FilteredList';
import { FilterDateSelect } from '@/components/list/filters/presets';
import { Pager } from '@/components/list/Pager';
import { Marked, SearchBar, useSearch, type Search } from '@/components/list/search';
import { TabList, type CardProps } from '@/components/list/TabList';
import { TabStrip, useTabPosition } from '@/components/list/TabStrip';
import { useOwnRows } from '@/components/list/useOwnRows';
import { AddButton } from '@/components/ui/AddButton';
import { Btn, ButtonRow } from '@/components/ui/Btn';
import { AppColor } from '@/components/ui/theme';
import { showError } from '@/services/constants';
import { openPage, usePageParams } from '@/services/navigation';
import { useKind, type ApplicationListParams } from './kinds';
import { Person, State } from './parts';
import { applications, type ApplicationRecord } from './samples';

const criteria = { StartBillDate: '', EndBillDate: '' };
const drawer = { blocks: [FilterDateSelect] };

const notYet = () => showError();

const only = (state: ApplicationRecord['reviewType']) =>
  applications.filter(({ reviewType }) => reviewType === state);
const tabs = [
  { title: '全部', rows: applications },
  { title: '待审核', rows: only('审批中') },
  { title: '已通过', rows: only('已通过') },
  { title: '未通过', rows: only('已拒绝') },
];

/** What staff have applied for, of one kind. */
export default function ApplicationList() {
  const { word, form, detail } = useKind();
  const search = useSearch();
  const { type, offset } = usePageParams<ApplicationListParams>();
  const decides = type === 'edit';
  const position = useTabPosition(Math.min(Number(offset) || 0, tabs.length - 1));
  const card = useMemo(
    () =>
      function ApplicationCard({ row }: CardProps<ApplicationRecord>) {
        const waits = decides && row.reviewType === '审批中';
        return (
          <RowCard holdsButtons={waits} onPress={() => openPage(detail, { id: row.id, type })}>
            <CardHead title={word}>
              <State application={row} />
            </CardHead>
            <CardLines
              lines={[`${word}类型：${row.type}`, `开始时间：${row.startTime}`, `结束时间：${row.endTime}`]}
            />
            <Person Name={row.Name} note={row.reportTime} />
            {waits && (
              <ButtonRow>
                <Btn quiet title="拒绝" onPress={notYet} />
                <Btn quiet title="同意" onPress={notYet} />
              </ButtonRow>
            )}
          </RowCard>
        );
      },
    [word, detail, type, decides],
  );
  return (
    <FilteredList
      name={`${word}申请列表`}
      drawerName="ApplicationBottomDrawer"
      filterOpen={false}
      {...{ criteria, drawer }}
    >
      {() => (
        <Marked search={search}>
          <View style={styles.page}>
            <SearchBar search={search} placeholder="申请名称，发起人，编号，内容" />
            <TabStrip
              position={position}
              titles={tabs.map(({ title }) => title)}
              counts={tabs.map(({ rows }) => rows.length)}
            />
            <Pager position={position}>
              {tabs.map(({ title, rows }) => (
                <Applications key={title} {...{ word, rows, search, card }} />
              ))}
            </Pager>
            {!decides && <AddButton label={`新建${word}申请`} onPress={() => openPage(form)} />}
          </View>
        </Marked>
      )}
    </FilteredList>
  );
}

interface ApplicationsProps {
  word: string;
  rows: readonly ApplicationRecord[];
  search: Search;
  card: (props: CardProps<ApplicationRecord>) => React.ReactNode;
}

function Applications({ word, rows, search, card }: ApplicationsProps) {
  const named = useMemo(() => rows.map((row) => ({ ...row, title: `${word}申请` })), [rows, word]);
  const pages = useOwnRows(named, search, 'title', 'Name', 'id', 'type', 'reason');
  return <TabList {...{ pages, card }} underTotals />;
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: AppColor.MainGrey } });
