/*
 * Shows the form for a new shipment, with both layouts taken from shipments.layout.
 */
import { NewDocument } from '@/documents/form/NewDocument';
import shipments from '@/documents/sales/shipments';

const { HeadDSL, HEADDSL } = shipments.layout;

/** Prepares a shipment. */
export default function NewDeliveryNote() {
  return <NewDocument fields={HeadDSL} arranged={HEADDSL} />;
}
