import { ScrollView } from 'react-native';
import { BillForm } from '@/components/form/BillForm';
import { customerHead } from '@/documents/parties/customers';

const HeadDSLView = customerHead('ShipTo_Address');
const empty = {};

/** The server has no record of a substitute yet: the page shows which fields it will have. */
export default function Substitute() {
  return (
    <ScrollView>
      <BillForm title="单据信息" fields={HeadDSLView} arranged="DAIYONGXINGHAORFORMVIEW" record={empty} />
    </ScrollView>
  );
}
