import { View } from 'react-native';
import { createTableColumn, textCell, type CellRenderer } from '@/components/table';
import { Tag } from '@/components/ui/Tag';
import { Text } from '@/components/ui/Text';
import { textOf } from '@/services/format';
import { columns, frozen } from '../engine/columns';
import { lineCells } from '../engine/lineCells';

/** A product code, and how many pieces of it lie in stock. */
const productCell: CellRenderer = ({ row }) => (
  <View style={{ alignItems: 'flex-start' }}>
    <Text>{textOf(row.ProductID)}</Text>
    {textOf(row.StockQty) !== '' && <Tag text={textOf(row.StockQty)} />}
  </View>
);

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
  { ...lineCells, PartNo: textCell('PartNo'), ProductID: productCell },
);
