/*
 * Shows the tasks under a filter drawer, with a way to search and a button to add one. The status
 * tab is remembered on the device from one visit to the next, while the chosen project lasts only
 * as long as the page. The list waits for the remembered status before it appears, so it starts
 * with the right tab.
 */
import { useState } from 'react';
import { View, StyleSheet } from 'react-native';
import { FilteredList } from '@/components/list/FilteredList';
import { FilterDateSelect, row } from '@/components/list/filters/presets';
import { alone } from '@/components/list/filters/toggles';
import type { Drawer } from '@/components/list/filters/types';
import { MenuSearch } from '@/components/list/MenuSearch';
import { once } from '@/components/useLoader';
import { AddButton } from '@/components/ui/AddButton';
import { useRequest } from '@/components/useRequest';
import { openPage } from '@/services/navigation';
import { owners, type Option } from '@/services/options';
import { getItem_Ls, setItem_Ls } from '@/services/storage';
import { statuses, type Status } from './requests';
import { Tasks } from './Tasks';

/**
 * The filter values to start with. The type of `drawer` is tied to these keys.
 */
const criteria = {
  onlyself: false,
  StartBillDate: '',
  EndBillDate: '',
  OwnerTypeValue_text: '',
  OwnerTypeValue: '',
};

const drawer: Drawer<keyof typeof criteria> = {
  sqliteName: 'BacklogState',
  applyText: '确定',
  blocks: [
    { kind: 'toggles', chips: [alone('仅自己', 'onlyself')] },
    FilterDateSelect,
    row(
      {
        kind: 'choices',
        key: 'OwnerTypeValue_text',
        idKey: 'OwnerTypeValue',
        title: '拥有人',
        placeholder: '请选择拥有人',
        options: owners,
      },
      null,
    ),
  ],
};

const BacklogStatusFilter = 'BacklogStatusFilter';

/**
 * Never fails: an unreadable store counts as nothing stored, and a stored word that isn't among
 * `statuses` gives '全部'.
 */
const lastStatus = async (): Promise<Status> => {
  const stored = await getItem_Ls<Status>(BacklogStatusFilter).catch(() => null);
  return stored && stored in statuses ? stored : '全部';
};

/** What is to be done. */
export default function TaskList() {
  const { content: stored } = useRequest(lastStatus, once);
  const [chosen, setChosen] = useState<Status>();
  // The user's choice goes over the remembered one. Undefined until the store has answered.
  const status = chosen ?? stored;
  const [category, setCategory] = useState<Option>();
  // The tab changes at once and storing runs behind it. A failed write is ignored, since it costs
  // only the memory for the next visit.
  const choose = (next: Status) => {
    setChosen(next);
    setItem_Ls(BacklogStatusFilter, next).catch(() => undefined);
  };
  return (
    <View style={styles.page}>
      <FilteredList name="任务" drawerName="BacklogBottomDrawer" {...{ criteria, drawer }}>
        {(params) => (
          <>
            <MenuSearch text="" placeholder="请输入任务" onOpen={() => openPage('BacklogSearch')} />
            {status && (
              <Tasks criteria={params} {...{ status, category }} onStatus={choose} onCategory={setCategory} />
            )}
            <AddButton label="新增任务" onPress={() => openPage('BacklogAdd')} />
          </>
        )}
      </FilteredList>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
