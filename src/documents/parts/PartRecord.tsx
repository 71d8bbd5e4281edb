import { BillForm } from '@/components/form/BillForm';
import { RecordPage } from '@/components/record/RecordPage';
import { useRecord } from '@/components/record/useRecord';
import { ask, formOf } from '@/services/ask';
import { textOf } from '@/services/format';
import { usePageParams } from '@/services/navigation';
import type { BillRecord } from '@/services/rows';
import type { PartNumberList } from './catalogue';
import { partFields } from './fields';

export interface PartParams {
  /** A row that names the part. */
  BillID?: BillRecord;
  /** The same part, for an address. */
  ProductID?: string;
}

/** What the company knows of one part. */
export function PartRecord({ title, view }: Pick<PartNumberList, 'title' | 'view'>) {
  const { BillID, ProductID = textOf(BillID?.ProductID) } = usePageParams<PartParams>();
  const part = useRecord(ProductID || undefined, (id) =>
    ask<BillRecord>(view, { body: formOf({ BillPage: 'Stock_Info', ProductID: id }) }),
  );
  return (
    <RecordPage title={title} record={part}>
      <BillForm title="单据信息" fields={partFields} arranged="PRODUCTCODEFORMVIEW" record={part.content} />
    </RecordPage>
  );
}
