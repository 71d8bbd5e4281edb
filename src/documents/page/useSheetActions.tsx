import type { ReactNode } from 'react';
import { CustomColumns, type CustomColumnsProps } from '@/components/layout/CustomColumns';
import { CustomForm } from '@/components/layout/CustomForm';
import type { SheetAction } from '@/components/record/BillActionSheet';
import { showError } from '@/services/constants';
import { openPage } from '@/services/navigation';
import type { PageLayout } from '../engine/types';

/** The entries of "更多操作": sharing, and the fields and columns as far as the user may arrange them. */
export function useSheetActions(
  { HeadDSLView, HEADDSLVIEW }: PageLayout,
  columns: CustomColumnsProps | undefined,
  close: () => void,
): SheetAction[] {
  const arrange = (component: () => ReactNode) => {
    close();
    openPage('CustomTable', { component });
  };
  const entries = [
    { text: '分享', click: () => showError() },
    HEADDSLVIEW && {
      text: '自定义单据信息',
      click: () => arrange(() => <CustomForm fields={HeadDSLView} arranged={HEADDSLVIEW} />),
    },
    columns && {
      text: '自定义明细表格',
      click: () => arrange(() => <CustomColumns {...columns} />),
    },
  ];
  return entries.flatMap((entry) =>
    entry ? { ...entry, icon: 'material/alpha-a-circle-outline' as const } : [],
  );
}
