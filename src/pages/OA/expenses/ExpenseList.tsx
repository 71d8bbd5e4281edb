import { BillListTemplateCustomer } from '@/components/list/cards/BillListTemplateCustomer';
import { FilteredList } from '@/components/list/FilteredList';
import { Parties } from '@/documents/parties/Parties';
import suppliers from '@/documents/parties/suppliers';
import { openPage } from '@/services/navigation';
import { criteria, drawer } from './filter';

const everybody = {};

/** Suppliers, for whom expenses are applied for. */
export default function ExpenseList() {
  return (
    <FilteredList
      name="费用申请"
      drawerName="SupListBottomDrawer"
      filterOpen={false}
      more={() => openPage('SupListBillForm')}
      {...{ criteria, drawer }}
    >
      {(params, filtered) => (
        <Parties
          party={suppliers}
          card={BillListTemplateCustomer}
          params={filtered ? params : everybody}
          page="FeiYongApplicationBillCh"
          title="费用申请"
        />
      )}
    </FilteredList>
  );
}
