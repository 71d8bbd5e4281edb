import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { BillDynamic } from './BillDynamic';
import { BillFinance } from './BillFinance';
import type { RecordTab } from '@/components/record/RecordPage';
import { BillFile } from '@/components/media/BillFile';
import { BillMxImg } from './BillMxImg';
import { Table, TableLabel, type TableProps } from '@/components/table';
import { LoadingPlaceholder } from '@/components/ui/LoadingPlaceholder';
import { AppColor } from '@/components/ui/theme';
import { BillTimeline } from './BillTimeline';
import { RouteMapList } from './RouteMapList';
import type { BillFiles } from './useBillFiles';
import type { ShownBill } from './useBill';

/** The tabs that a document's page can have; a type names those that it has, in their order. */
export type TabName = '明细' | '单据' | '附件' | '图片' | '进度' | '日志' | '财务' | '动态';

interface Contents {
  bill: ShownBill;
  lines: TableProps;
  files: BillFiles;
}

/** The tabs of a document's page. */
export function billTabs(names: readonly TabName[], { bill, lines, files }: Contents): RecordTab[] {
  const { BillPage, id: BillID, reading, head } = bill;
  const onScreen = { BillPage, BillID, reading };
  const tabs: Record<TabName, () => Omit<RecordTab, 'name'>> = {
    明细: () => ({
      titles: <TableLabel {...lines} />,
      body: head && !lines.data.length ? <Waiting isEmpty /> : <Table {...lines} />,
    }),
    单据: () => ({ body: <RouteMapList {...onScreen} /> }),
    附件: () => ({
      count: files.fileCount,
      body: files.files.content ? (
        <BillFile files={files.files.content} />
      ) : (
        <Waiting onRetry={files.files.retry} />
      ),
    }),
    图片: () => ({
      count: files.imageCount,
      body: files.images.content ? (
        <BillMxImg images={files.images.content} />
      ) : (
        <Waiting onRetry={files.images.retry} />
      ),
    }),
    进度: () => ({ body: <BillTimeline {...onScreen} /> }),
    日志: () => ({ body: <BillTimeline {...onScreen} /> }),
    财务: () => ({ body: head && <BillFinance finance={head} /> }),
    动态: () => ({ body: <BillDynamic /> }),
  };
  return names.map((name) => ({ name, ...tabs[name]() }));
}

const Waiting = (props: ComponentProps<typeof LoadingPlaceholder>) => (
  <View style={styles.waiting}>
    <LoadingPlaceholder {...props} />
  </View>
);

const styles = StyleSheet.create({
  waiting: { paddingVertical: 10, backgroundColor: AppColor.ColorW },
});
