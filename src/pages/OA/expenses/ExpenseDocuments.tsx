import { StyleSheet, View } from 'react-native';
import { BillListTemplateCustomer } from '@/components/list/cards/BillListTemplateCustomer';
import { HeaderRight } from '@/components/list/FilterMainRoute';
import { TabStrip, useTabPosition } from '@/components/list/TabStrip';
import { useHeaderRight } from '@/components/pageHeader';
import { AppColor } from '@/components/ui/theme';
import customers from '@/documents/parties/customers';
import { Parties } from '@/documents/parties/Parties';

/** Examples: nobody counts these documents yet, and the list under them is the same. */
const documents = [
  { title: '销售未交', count: 11111 },
  { title: '销售订单', count: 9231 },
  { title: '出货单', count: 52 },
  { title: '客临时询价', count: 52 },
  { title: '报价单', count: 121 },
  { title: '样品订单', count: 121 },
  { title: '销售退货', count: 4 },
  { title: '收款统计', count: 4 },
  { title: '销售发票', count: 4 },
];

const everybody = {};
const filter = () => undefined;

/** Customers, under the documents that expenses belong to. */
export default function ExpenseDocuments() {
  useHeaderRight(() => <HeaderRight filter={filter} />, []);
  return (
    <View style={styles.page}>
      <TabStrip
        position={useTabPosition()}
        titles={documents.map(({ title }) => title)}
        counts={documents.map(({ count }) => count)}
      />
      <Parties party={customers} params={everybody} card={BillListTemplateCustomer} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: AppColor.MainGrey } });
