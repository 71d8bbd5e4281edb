import { defineFormState } from '@/components/form/formState';
import { NewDocument } from '@/documents/form/NewDocument';
import shipments from '@/documents/sales/shipments';

const { HeadDSL, HEADDSL } = shipments.layout;
const draft = defineFormState(HeadDSL);

/** Prepares a shipment. */
export default function NewDeliveryNote() {
  return <NewDocument draft={draft} fields={HeadDSL} arranged={HEADDSL} />;
}
