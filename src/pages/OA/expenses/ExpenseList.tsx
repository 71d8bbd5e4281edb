import { BillListTemplateCustomer } from '@/components/list/cards/BillListTemplateCustomer';
import { FilterMainRoute } from '@/components/list/FilterMainRoute';
import { Parties } from '@/documents/parties/Parties';
import suppliers from '@/documents/parties/suppliers';
import { openPage } from '@/services/navigation';
import { ExpenseFilter } from './ExpenseFilter';

const everybody = {};

/** Suppliers, for whom expenses are applied for. */
export default function ExpenseList() {
  return (
    <FilterMainRoute
      name="费用申请"
      drawerName="SupListBottomDrawer"
      drawer={<ExpenseFilter />}
      more={() => openPage('SupListBillForm')}
      list={
        <Parties
          party={suppliers}
          card={BillListTemplateCustomer}
          params={everybody}
          page="FeiYongApplicationBillCh"
          title="费用申请"
        />
      }
    />
  );
}
