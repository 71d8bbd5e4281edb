import type { ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { AppColor } from '@/components/ui/theme';
import { BillDynamic } from '@/components/record/BillDynamic';
import { BillFinance } from '@/components/record/BillFinance';
import { BillTimeline } from './BillTimeline';
import { LoadingPlaceholder } from '@/components/ui/LoadingPlaceholder';
import { BillFile } from '@/components/media/BillFile';
import { BillMxImg } from '@/components/media/BillMxImg';
import type { BillRecord } from './requests';
import { RouteMapList } from './RouteMapList';
import { Table, type TableProps } from '@/components/table';
import type { TabName } from './tabs';
import { placeholderFor, type Answer, type BillOnScreen } from './useAnswer';

interface ViewBillBottomProps {
  /** Position of the selected tab, as text. */
  SelectType: string;
  bottomComponent: readonly TabName[];
  tableProps: TableProps;
  bill: BillOnScreen;
  DataBill?: BillRecord;
  files: Answer<BillRecord[]>;
  images: Answer<BillRecord[]>;
}

const bodies: Record<TabName, (props: ViewBillBottomProps) => ReactNode> = {
  明细: ({ tableProps }) => <Table {...tableProps} />,
  单据: ({ bill }) => <RouteMapList {...bill} />,
  附件: ({ files }) => (files.content ? <BillFile files={files.content} /> : <Waiting list={files} />),
  图片: ({ images }) => (images.content ? <BillMxImg images={images.content} /> : <Waiting list={images} />),
  进度: ({ bill }) => <BillTimeline {...bill} />,
  日志: ({ bill }) => <BillTimeline {...bill} />,
  财务: ({ DataBill }) => DataBill && <BillFinance finance={DataBill} />,
  动态: () => <BillDynamic />,
};

const Waiting = ({ list }: { list: Answer<BillRecord[]> }) => (
  <View style={styles.waiting}>
    <LoadingPlaceholder {...placeholderFor(list)} />
  </View>
);

/** The body of the selected tab. */
export function ViewBillBottom(props: ViewBillBottomProps) {
  const name = props.bottomComponent[Number(props.SelectType)];
  return <View style={styles.room}>{bodies[name]?.(props)}</View>;
}

const styles = StyleSheet.create({
  waiting: { paddingVertical: 10, backgroundColor: AppColor.ColorW },
  room: { paddingBottom: Platform.OS === 'android' ? 20 : 50 },
});
