/*
 * Joins a type's definition, its layout and its view request into the properties of
 * `BillTemplate`, and keeps no state.
 */
import { BillTemplate, type BillTemplateProps } from '@/documents/page/BillTemplate';
import type { Layout } from '@/components/layout/layout';
import type { DocumentDefinition } from './types';

interface Props {
  definition: DocumentDefinition;
  layout: Layout;
  view: BillTemplateProps['getDanView'];
}

export default function DocumentDetailPage({ definition, layout, view }: Props) {
  // What is left in `own` is spread last below, so an entry of the same name in `detail` replaces
  // the property set here.
  const { tabs, ...own } = definition.detail;
  return (
    <BillTemplate
      BillPage={definition.billPage}
      getDanView={view}
      bottomComponent={tabs}
      TableDsl={layout.TableDsl}
      getDSLTable={layout.getDSLTable}
      saveDSLTable={layout.saveDSLTable}
      HeadDSLView={layout.HeadDSLView}
      arranged={layout.HEADDSLVIEW}
      {...own}
    />
  );
}
