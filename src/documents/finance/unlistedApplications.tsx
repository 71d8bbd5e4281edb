import type { BillPage, BillParams } from '@/services/billPages';
import { usePageParams } from '@/services/navigation';
import { atOnce, folded, goodsColumns } from '../engine';
import { viewRequest } from '../engine/requests';
import { BillTemplate } from '../page/BillTemplate';

export interface UnlistedParams extends BillParams {
  BillPage: BillPage;
}

const layoutFor = (company: string, owner: string) => ({
  HeadDSLView: [
    ...atOnce(
      ['CompanyName', company],
      ['PENO', '申请单号'],
      ['PEDate', '申请日期'],
      ['OwnerID_text', owner],
      'PayAmount',
      ['CurrencyID', '付款币种'],
    ),
    ...folded('ExchangeRate', 'DiscountAmt', 'PingTaiID_text', 'UserId_text', 'TaiTouID_text', 'Descr'),
  ],
  TableDsl: goodsColumns,
});
const toCustomer = layoutFor('客户名称', '业务员');
const toSupplier = layoutFor('供应商名称', '采购员');

/** An application for a payment of which there is no list: other documents and their progress lead to it. */
export default function UnlistedApplication() {
  const { BillPage = 'BGFuKuanSQ' } = usePageParams<UnlistedParams>();
  return (
    <BillTemplate
      type={{
        BillPage,
        layout: BillPage === 'XSYongJinFKSQ' ? toCustomer : toSupplier,
        requests: { view: viewRequest(BillPage) },
      }}
      tabs={['明细', '单据', '附件']}
    />
  );
}
