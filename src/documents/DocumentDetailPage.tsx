/*
 * Shows one document of a type by handing `BillTemplate` the type's page code and tabs, its view
 * request, and the columns and head fields of its layout with their readers and writers. It keeps
 * no state.
 */
import type { Layout } from '@/components/bill/layout';
import { BillTemplate } from '@/components/bill/BillTemplate';
import type { documentRequests } from './requests';
import type { DocumentDefinition } from './types';

interface Props {
  definition: DocumentDefinition;
  layout: Layout;
  requests: ReturnType<typeof documentRequests>;
}

/**
 * `lazy` in defineDocument.tsx needs this as the default export.
 */
export default function DocumentDetailPage({ definition, layout, requests }: Props) {
  return (
    <BillTemplate
      BillPage={definition.billPage}
      getDanView={requests.view}
      bottomComponent={definition.detail.tabs}
      TableDsl={layout.TableDsl}
      getDSLTable={layout.getDSLTable}
      saveDSLTable={layout.saveDSLTable}
      HeadDSLView={layout.HeadDSLView}
      getDSLView={layout.getDSLView}
      saveDSLView={layout.saveDSLView}
      storage={layout.HEADDSLVIEW}
    />
  );
}
