import { BillTab } from './BillTab';
import { openPage } from '@/services/navigation';
import { BillTemplate } from '../page/BillTemplate';
import type { PartyProps } from './party';

/** One customer or supplier. */
export default function PartyPage({ party }: PartyProps) {
  return (
    <BillTemplate
      type={party}
      tabs={['财务', '附件']}
      foot={({ id: BillID }) => (
        <BillTab
          tab={party.entries.map(({ name, icon, page }) => ({
            name,
            icon,
            onPress: () => openPage(page, { BillID }),
          }))}
        />
      )}
    />
  );
}
