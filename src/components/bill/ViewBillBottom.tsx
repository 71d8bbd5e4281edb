/*
 * Shows one tab body under a document. The position in `SelectType` picks a name from
 * `bottomComponent`, and that name picks a render function from `bodies`, which gets the whole
 * props and takes out what it needs. Lines, files, images and finance come in ready-made, while
 * route map, progress and log get only the document's key.
 */
import { Platform, StyleSheet, View } from 'react-native';
import { BillFinance } from './BillFinance';
import { BillTimeline } from './BillTimeline';
import { LoadingPlaceholder } from './LoadingPlaceholder';
import { BillFile } from './media/BillFile';
import { BillMxImg } from './media/BillMxImg';
import type { BillRecord } from './requests';
import { RouteMapList } from './RouteMapList';
import { Table, type TableProps } from './table';
import type { TabName } from './tabs';
import type { BillId } from './useBill';

interface ViewBillBottomProps {
  /** Position of the selected tab, as text. */
  SelectType: string;
  bottomComponent: readonly TabName[];
  tableProps: TableProps;
  BillID: BillId;
  BillPage: string;
  DataBill?: BillRecord;
  files?: BillRecord[];
  images?: BillRecord[];
}

const bodies: Record<TabName, (props: ViewBillBottomProps) => React.ReactNode> = {
  明细: ({ tableProps }) => <Table {...tableProps} />,
  单据: (props) => <RouteMapList {...documentOf(props)} />,
  附件: ({ files = [] }) => <BillFile files={files} />,
  图片: ({ images = [] }) => <BillMxImg images={images} />,
  进度: (props) => <BillTimeline {...documentOf(props)} />,
  日志: (props) => <BillTimeline {...documentOf(props)} />,
  财务: ({ DataBill = {} }) => <BillFinance finance={DataBill} />,
  // Nothing feeds this tab yet.
  动态: () => (
    <LoadingPlaceholder isEmpty data={[]}>
      {null}
    </LoadingPlaceholder>
  ),
};

/**
 * Declared after `bodies` but called only while rendering, when this constant is already set.
 */
const documentOf = ({ BillID, BillPage }: ViewBillBottomProps) => ({ BillID, BillPage });

/** The body of the selected tab. */
export function ViewBillBottom(props: ViewBillBottomProps) {
  // "2" becomes 2 and picks the third name. A position outside the list gives undefined, and the
  // optional call below then leaves the view empty.
  const name = props.bottomComponent[Number(props.SelectType)];
  return <View style={styles.room}>{bodies[name]?.(props)}</View>;
}

const styles = StyleSheet.create({
  room: { paddingBottom: Platform.OS === 'android' ? 20 : 50 },
});
