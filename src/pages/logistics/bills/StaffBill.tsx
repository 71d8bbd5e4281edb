import { BillHeaderHouQin, type HeaderButton } from '@/components/record/BillHeader';
import { BillTemplate, type BillActions, type BillTemplateProps } from '@/documents/page/BillTemplate';
import { mayView } from '@/services/mayView';
import { store } from '@/services/state';

interface StaffBillProps extends Omit<BillTemplateProps, 'admits' | 'header'> {
  tiles?: (bill: BillActions) => readonly HeaderButton[];
}

export const photoTile = ({ upload }: BillActions): HeaderButton => ({
  text: '拍照上传',
  icon: 'ion/camera-outline',
  onPress: () => upload(),
});

/** Whoever moves the goods reads every document, whatever the server answers. */
const staffMayView = async (...question: Parameters<typeof mayView>): Promise<boolean> =>
  ['houqin', 'admin'].includes(store.getState().login.role) || mayView(...question);

const justPhotos = (bill: BillActions) => [photoTile(bill)];

/** A document as those who move its goods see it. */
export const StaffBill = ({ tiles = justPhotos, tabs = ['明细', '附件'], ...page }: StaffBillProps) => (
  <BillTemplate
    {...page}
    tabs={tabs}
    admits={staffMayView}
    header={(bill) => <BillHeaderHouQin tiles={tiles(bill)} />}
  />
);
