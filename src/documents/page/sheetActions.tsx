import { CustomForm } from '@/components/layout';
import type { SheetAction } from '@/components/record/BillActionSheet';
import { showError } from '@/services/constants';
import { openPage } from '@/services/navigation';
import type { PageLayout } from '../engine/types';

interface Settings {
  /** Opens the page on which the user arranges the columns, if that is possible. */
  openSettings?: () => void;
  close: () => void;
}

export function arrangeColumns({ openSettings, close }: Settings): SheetAction[] {
  if (!openSettings) return [];
  const onPress = () => {
    close();
    openSettings();
  };
  return [{ text: '自定义明细表格', onPress }];
}

function arrangeFields({ HeadDSLView, HEADDSLVIEW }: PageLayout, { close }: Settings): SheetAction[] {
  if (!HEADDSLVIEW) return [];
  const onPress = () => {
    close();
    openPage('CustomTable', {
      component: () => <CustomForm fields={HeadDSLView} arranged={HEADDSLVIEW} />,
    });
  };
  return [{ text: '自定义单据信息', onPress }];
}

/** What every document offers: sharing, and the fields and columns as far as the user may arrange them. */
export const standardActions = (layout: PageLayout, settings: Settings): SheetAction[] => [
  { text: '分享', onPress: () => showError() },
  ...arrangeFields(layout, settings),
  ...arrangeColumns(settings),
];
