import { BillForm } from '@/components/form/BillForm';
import type { DslField } from '@/components/layout/layout';
import { RecordPage } from '@/components/record/RecordPage';
import { useRecord } from '@/components/record/useRecord';
import { askRecord, formOf } from '@/services/ask';
import { stockEdits } from '@/services/endpoints';
import { textOf } from '@/services/format';
import { usePageParams } from '@/services/navigation';
import type { BillRecord } from '@/services/rows';
import { partFields } from './fields';

export interface PartParams {
  /** A row that names the part. */
  BillID?: BillRecord;
  /** The same part, for an address. */
  ProductID?: string;
}

interface PartRecordProps {
  title: string;
  /** Handler and action that tell of the part. */
  view?: string;
  fields?: DslField[];
  /** Key under which the user's arrangement of the fields is kept. */
  arranged?: string;
}

/** Of a part without a code nothing is known, and nothing will come. */
const unknown = {};

/** What the company knows of one part. */
export function PartRecord({
  title,
  view = 'stock/productid.ashx?action=View_StockInfo',
  fields = partFields,
  arranged = 'PRODUCTCODEFORMVIEW',
}: PartRecordProps) {
  const { BillID, ProductID = textOf(BillID?.ProductID) } = usePageParams<PartParams>();
  const part = useRecord(
    ProductID || undefined,
    (id) => askRecord(view, { body: formOf({ BillPage: 'Stock_Info', ProductID: id }) }),
    { changes: [stockEdits] },
  );
  return (
    <RecordPage title={title} record={part}>
      <BillForm title="单据信息" {...{ fields, arranged }} record={ProductID ? part.content : unknown} />
    </RecordPage>
  );
}
