/*
 * Shows which buyers one line has been allocated to and withdraws an allocation at the press of
 * its button. The id from the page parameters loads the rows, while PartNo and Qty only fill the
 * heading. After a successful withdrawal the page is left, whether or not other allocations
 * remain.
 */
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRecord } from '@/components/record/useRecord';
import {
  buttonCell,
  createTableColumn,
  ownColumns,
  ScrolledTable,
  useTable,
  type TableRow,
} from '@/components/table';
import { Text } from '@/components/ui/Text';
import { AppColor, edge, space } from '@/components/ui/theme';
import { useLeave } from '@/components/useLeave';
import { $ShowToast } from '@/services/events';
import { usePageParams } from '@/services/navigation';
import { allocationsOf, handler, withdraw } from './requests';

export interface LineAllocationsParams {
  /** The line of a sales order. */
  id: string;
  /**
   * Optional, but without it the whole heading is dropped, the ordered quantity included.
   */
  PartNo?: string;
  /** How many the customer has ordered. */
  Qty?: string;
}

/**
 * The first key, 操作, is no field of the data; it is the place where the cancel button is put
 * below.
 */
const columns = ownColumns(
  [
    ['操作', '操作', 60],
    ['UserName', '采购员', 70],
    ['FenPeiQty', '分配数量', 80],
    ['CurrencyID', '币种', 80],
    ['DC', '批号', 80],
    ['Tax', '采购税点', 80],
    ['FenPei_UserId', '分配人', 80],
    ['CreateTime', '分配时间', 80],
  ],
  1,
);

/**
 * Stands in while content is undefined, with the same identity on each render.
 */
const none: TableRow[] = [];

/** Which buyers have to get a line, each of whom can be let off. */
export default function LineAllocations() {
  const leave = useLeave();
  const { id, PartNo, Qty } = usePageParams<LineAllocationsParams>();
  // Loads again for another id. changes lists the handler that withdraw writes through.
  const { content, retry, reload } = useRecord(id, allocationsOf, { changes: [handler] });
  const shown = useMemo(() => {
    const letOff = async (allocation: TableRow) => {
      // false means the write has failed, so the page stays open and no success is announced.
      if (!(await withdraw(allocation))) return;
      $ShowToast({ type: 'success', text: '取消分配成功' });
      leave();
    };
    return createTableColumn(columns, {
      操作: buttonCell('取消', (allocation) => void letOff(allocation)),
    });
  }, [leave]);
  const table = useTable(shown, content ?? none);
  return (
    <>
      {PartNo && (
        <View style={styles.line}>
          <Text kind="title">{PartNo}</Text>
          {Qty && <Text kind="label">{`订单数量：${Qty}`}</Text>}
        </View>
      )}
      <ScrolledTable {...{ table, reload, retry }} isEmpty={!!content || !!retry} />
    </>
  );
}

const styles = StyleSheet.create({
  line: { gap: space.xs, padding: edge.inside, backgroundColor: AppColor.ColorW },
});
