import { View } from 'react-native';
import { createTableColumn, textCell, type CellRenderer } from '@/components/table';
import { Tag } from '@/components/ui/Tag';
import { Text } from '@/components/ui/Text';
import { formatAmount, textOf } from '@/services/format';
import { columns, frozen } from '../engine/columns';

/** A product code, and how many pieces of it lie in stock. */
const productCell: CellRenderer = ({ row }) => (
  <View style={{ alignItems: 'flex-start' }}>
    <Text>{textOf(row.ProductID)}</Text>
    {textOf(row.StockQty) !== '' && <Tag text={textOf(row.StockQty)} />}
  </View>
);

/** Goods from the stock have no total yet. */
const totalCell: CellRenderer = ({ row }) => textOf(row.Amount) && formatAmount(textOf(row.Amount));

/** Of the goods that are chosen for a new document. */
export const columnArray = createTableColumn(
  columns(
    ['PartNo', '型号', { ...frozen, width: 100 }],
    'ProductID',
    'WareHouse',
    ['KuWei', '库位', { width: 120 }],
    'MaterialNO',
    'Type',
    'Brand',
    'Pack',
    'DC',
    'Qty',
    'HasSentQtyed',
    ['HasSentQty', '出货数量'],
    'TuiHuoQty',
    'UPNoTax',
    'UPNoShowTax',
    'UPIncludeTax',
    'Amount',
    'SPQ',
    'RealUPNoTax',
    'RealUPIncludeTax',
    'YongJinFenTanPrice',
    'YongJinAmount',
    'Descr',
    'InPrice',
  ),
  { PartNo: textCell('PartNo'), ProductID: productCell, Amount: totalCell },
);
