import { ScrollView } from 'react-native';
import { BillForm } from '@/components/form/BillForm';
import { atOnce, folded } from '@/documents/engine';

const HeadDSLView = [
  ...atOnce(
    'CompanyName',
    ['Contact', '主联系人', 'text'],
    ['LevelCode', '评级代码', 'text'],
    ['CusVenSource', '来源', 'text'],
    ['Country', '国家', 'text'],
    ['Tel', '电话', 'text'],
    ['Mobile', '手机', 'text'],
    ['MainDeal', '主营业务', 'text'],
  ),
  ...folded(['CreateTime', '创建日期', 'text'], ['ShipTo_Address', '公司地址']),
];

const empty = {};

/** The server has no record of a substitute yet: the page shows which fields it will have. */
export default function Substitute() {
  return (
    <ScrollView>
      <BillForm title="单据信息" fields={HeadDSLView} arranged="DAIYONGXINGHAORFORMVIEW" record={empty} />
    </ScrollView>
  );
}
