/*
 * Loads one shared stock offer by its BillID and shows it as a single block of fields, without any
 * editing.
 */
import { BillForm } from '@/components/form/BillForm';
import { RecordPage } from '@/components/record/RecordPage';
import { useRecord } from '@/components/record/useRecord';
import { askRecord } from '@/services/ask';
import type { BillParams } from '@/services/billPages';
import { textOf } from '@/services/format';
import { usePageParams } from '@/services/navigation';
import { offerFields } from './stockFields';

const GetStockConfig = (id: BillParams['BillID']) =>
  askRecord('stock/stock_config.ashx?action=View', { query: { id, BillPage: 'Stock_Config' } });

/** A stock offer that a colleague has shared. */
export default function StockOffer() {
  const { BillID = '' } = usePageParams<BillParams>();
  const offer = useRecord(BillID, GetStockConfig, { changes: [] });
  // Empty until the offer has loaded, so the title starts out general. With a PartNo of AB12 it
  // turns into 库存明细-AB12.
  const partNo = textOf(offer.content?.PartNo);
  return (
    <RecordPage title={partNo ? `库存明细-${partNo}` : '自定义库存明细'} record={offer}>
      <BillForm title="库存信息" fields={offerFields} record={offer.content} />
    </RecordPage>
  );
}
