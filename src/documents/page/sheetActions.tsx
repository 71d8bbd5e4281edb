import { CustomForm } from '@/components/layout';
import type { SheetAction } from '@/components/record/BillActionSheet';
import { showError } from '@/services/constants';
import { openPage } from '@/services/navigation';
import type { PageLayout } from '../engine/types';

/** An entry of "更多操作". */
export const sheetAction = (text: string, onPress: () => void): SheetAction => ({ text, onPress });

interface Settings {
  /** Opens the page on which the user arranges the columns, if that is possible. */
  openSettings?: () => void;
  close: () => void;
}

export const arrangeColumns = ({ openSettings, close }: Settings): SheetAction[] =>
  openSettings
    ? [
        sheetAction('自定义明细表格', () => {
          close();
          openSettings();
        }),
      ]
    : [];

/** What every document offers: sharing, and the fields and columns as far as the user may arrange them. */
export const standardActions = (
  { HeadDSLView, HEADDSLVIEW }: PageLayout,
  settings: Settings,
): SheetAction[] => [
  sheetAction('分享', () => showError()),
  ...(HEADDSLVIEW
    ? [
        sheetAction('自定义单据信息', () => {
          settings.close();
          const component = () => <CustomForm fields={HeadDSLView} arranged={HEADDSLVIEW} />;
          openPage('CustomTable', { component });
        }),
      ]
    : []),
  ...arrangeColumns(settings),
];
