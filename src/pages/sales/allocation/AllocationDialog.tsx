/*
 * Lets one buyer be picked for a line of a sales order and allocates to that buyer what the line
 * still needs. Typing filters the buyers already loaded, while submitting the search box asks the
 * server by UserNo. Both ways end in rows, where the chosen buyer carries the tick. The button
 * reads the tick from there, asks for confirmation and passes the request to deal, which the list
 * behind the dialog supplies.
 */
import { useMemo, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import type { Deal } from '@/components/list/useDealtWith';
import { useRecord } from '@/components/record/useRecord';
import { once } from '@/components/useLoader';
import {
  createTableColumn,
  ownColumns,
  Table,
  TableLabel,
  tickCell,
  useTable,
  type TableRow,
} from '@/components/table';
import { Dialog } from '@/components/ui/Dialog';
import { DialogCard } from '@/components/ui/DialogCard';
import { EmptyState } from '@/components/ui/EmptyState';
import { SearchBox } from '@/components/ui/SearchBox';
import { Text } from '@/components/ui/Text';
import { useConfirm } from '@/components/ui/useConfirm';
import { edge } from '@/components/ui/theme';
import { $ShowToast } from '@/services/events';
import { textOf } from '@/services/format';
import { GetBeiHuoSelect } from '@/services/options';
import { rowsOf } from '@/services/rows';
import { allocate } from './requests';

const buyerColumns = ownColumns(
  [
    ['check', '', 44],
    ['CompanyNo', '分支', 64],
    ['Name', '采购员', 80],
    ['UserNo', '编码', 80],
  ],
  1,
);

/**
 * Without a UserNo no query is sent at all, which gives the list to start from.
 */
const loadBuyers = async (UserNo: string): Promise<TableRow[]> =>
  rowsOf(await GetBeiHuoSelect(UserNo ? { Query: { UserNo } } : undefined));
/**
 * One shared array keeps its identity between renders; a fresh [] would make the useMemo for rows
 * run again each time.
 */
const none: TableRow[] = [];

interface AllocationDialogProps {
  /** What it still needs goes to one buyer. */
  line: TableRow;
  /**
   * Gets the id of the line and the work to do for it, and comes from the list that shows the
   * line.
   */
  deal: Deal;
  onClose: () => void;
}

export function AllocationDialog({ line, deal, onClose }: AllocationDialogProps) {
  const { confirm, resting } = useConfirm(onClose);
  const [text, setText] = useState('');
  // What the server was last asked for, as opposed to text, which follows each keystroke. Empty
  // means the starting list.
  const [searched, setSearched] = useState('');
  // Holds the id of a buyer, not the row, so the tick survives when the rows are built anew.
  const [chosen, setChosen] = useState<unknown>();
  const { content, retry } = useRecord(searched, loadBuyers, once);
  const buyers = content ?? none;

  // With text 'a1' a buyer with UserNo 'BA12' is found, since case is ignored and any part may
  // match. An empty text matches all. After a search on the server its answer is shown unfiltered,
  // because the text has been applied there.
  const rows = useMemo(() => {
    const wanted = text.trim().toLowerCase();
    const isWanted = ({ Name, UserNo }: TableRow) =>
      [Name, UserNo].some((part) => textOf(part).toLowerCase().includes(wanted));
    // The server knows more of them than it lists at first.
    const found = searched ? buyers : buyers.filter(isWanted);
    return found.map((buyer) => ({ ...buyer, check: buyer.id === chosen }));
  }, [buyers, searched, text, chosen]);
  // No dependencies are needed: the cell uses only setChosen, which React keeps the same for the
  // life of the component.
  const columns = useMemo(
    () =>
      createTableColumn(buyerColumns, {
        check: tickCell('check', (ticked, { id }) => setChosen(ticked ? id : undefined)),
      }),
    [],
  );
  // Pressing a row does what its tick box does. check still tells the state before the press, so
  // pressing the chosen row clears the choice.
  const choose = (_: number, { id, check }: TableRow) => setChosen(check ? undefined : id);
  const table = useTable(columns, rows, { onItemPress: choose });

  const finish = async () => {
    // Looks among the rows on show instead of trusting chosen alone: a buyer picked before a
    // search who isn't in its results doesn't count, and the warning appears.
    const buyer = rows.find(({ check }) => check);
    if (!buyer) return $ShowToast({ type: 'warning', text: '请选择分配的采购员' });
    const give = async () => {
      // A refusal comes back as false. The choice is then cleared, and the result is returned
      // either way for deal to act on.
      const isDone = await allocate(line, buyer);
      if (isDone) $ShowToast({ type: 'success', text: '分配成功' });
      else setChosen(undefined);
      return isDone;
    };
    await confirm(() => deal(line.id, give));
  };
  return (
    <Dialog onClose={onClose}>
      <Pressable tabIndex={-1} onPress={onClose} style={StyleSheet.absoluteFill} />
      <DialogCard
        title="订单分配"
        buttons={[
          { title: '取消', onPress: onClose },
          { title: '分配', onPress: () => void finish() },
        ]}
        resting={resting}
      >
        <View style={styles.line}>
          <Text kind="title" numberOfLines={2}>
            {textOf(line.PartNo)}
          </Text>
          {textOf(line.NeedQty) !== '' && <Text kind="label">{`待分配数量：${textOf(line.NeedQty)}`}</Text>}
        </View>
        <SearchBox
          value={text}
          placeholder="请输入姓名或编码"
          onChangeText={(typed) => {
            setText(typed);
            // Falls back to the starting list, filtered here by the new text, until the box is
            // submitted again.
            setSearched('');
            // A buyer chosen under the former text might be filtered out of sight, so the choice
            // goes too.
            setChosen(undefined);
          }}
          onSubmitEditing={() => setSearched(text.trim())}
          style={styles.search}
        />
        <View style={styles.table}>
          <TableLabel {...table} />
          <ScrollView keyboardShouldPersistTaps="handled" style={styles.buyers}>
            {retry || content?.length === 0 ? <EmptyState onPress={retry} /> : <Table {...table} />}
          </ScrollView>
        </View>
      </DialogCard>
    </Dialog>
  );
}

/**
 * The buyers take a height of 280 but may shrink below it where the dialog has less room. The
 * negative margins let the table reach beyond its container's edges by edge.inside.
 */
const styles = StyleSheet.create({
  line: { marginBottom: edge.card },
  search: { marginBottom: edge.card },
  table: { flexShrink: 1, marginHorizontal: -edge.inside, marginBottom: -edge.inside },
  buyers: { flexGrow: 0, flexShrink: 1, height: 280 },
});
