/*
 * Builds the entries of an action sheet. Those that arrange something share one helper, which
 * opens the 'CustomTable' page with the component to draw. The entry for fields depends on the
 * layout having HEADDSLVIEW, the one for columns on `columns` being given.
 */
import type { ReactNode } from 'react';
import { CustomColumns, type CustomColumnsProps } from '@/components/layout/CustomColumns';
import { CustomForm } from '@/components/layout/CustomForm';
import type { SheetAction } from '@/components/record/BillActionSheet';
import { showError } from '@/services/constants';
import { openPage } from '@/services/navigation';
import type { PageLayout } from '../engine/types';

const look = { icon: 'material/alpha-a-circle-outline' } as const;

/**
 * `component` is a function, so building the entries creates none of the elements; that waits
 * until it is called.
 */
const arrange = (text: string, component: () => ReactNode, close: () => void): SheetAction => ({
  ...look,
  text,
  // The sheet is told to close before the page opens, so it isn't left open behind it.
  click: () => {
    close();
    openPage('CustomTable', { component });
  },
});

export const arrangeColumns = (columns: CustomColumnsProps, close: () => void): SheetAction =>
  arrange('自定义明细表格', () => <CustomColumns {...columns} />, close);

/** The entries of "更多操作": sharing, and the fields and columns as far as the user may arrange them. */
export const useSheetActions = (
  { HeadDSLView, HEADDSLVIEW }: PageLayout,
  columns: CustomColumnsProps | undefined,
  close: () => void,
): SheetAction[] => [
  { ...look, text: '分享', click: () => showError() },
  ...(HEADDSLVIEW
    ? [arrange('自定义单据信息', () => <CustomForm fields={HeadDSLView} arranged={HEADDSLVIEW} />, close)]
    : []),
  ...(columns ? [arrangeColumns(columns, close)] : []),
];
