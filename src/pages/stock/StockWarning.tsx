/*
 * Shows one part through PartRecord, with its own title and arrangement.
 */
import { PartRecord } from '@/documents/parts/PartRecord';

export default function StockWarning() {
  return <PartRecord title="最低库存预警详情" arranged="DIYUJINGFORMVIEW" />;
}
