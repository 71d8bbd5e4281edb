import { BillTemplate } from '@/documents/page/BillTemplate';
import suppliers from '@/documents/parties/suppliers';

/** The supplier for whom an expense is applied for. */
export default function ExpensePage() {
  return <BillTemplate type={suppliers} tabs={['财务', '附件']} />;
}
