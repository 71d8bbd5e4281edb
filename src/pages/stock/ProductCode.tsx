/*
 * Shows a product's record with its fields renamed by the server's labels, recomputed only when
 * relabel changes.
 */
import { useMemo } from 'react';
import { productFields } from '@/documents/parts/fields';
import { PartRecord } from '@/documents/parts/PartRecord';
import { useServerLabels } from './serverLabels';

export default function ProductCode() {
  const relabel = useServerLabels();
  return <PartRecord title="产品编码详情" fields={useMemo(() => relabel(productFields), [relabel])} />;
}
