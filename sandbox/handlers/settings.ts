import { lineFields } from '@/documents/engine/lineFields';
import { kept } from '../engine/kept';
import type { Handlers } from '../engine/server';

interface CardField {
  id?: string;
  DetailField: string;
  DetailField_text: string;
  /** "1" when it shows. */
  isselect: string;
  Sort: string;
}

const cardFields = (...entries: [key: string, label: string, hidden?: 'hidden'][]): CardField[] =>
  entries.map(([DetailField, DetailField_text, hidden], place) => ({
    ...{ id: String(place + 1), DetailField, DetailField_text },
    isselect: hidden ? '' : '1',
    Sort: String(place + 1),
  }));

/** Which fields the cards of a list show until a user chooses others, by its page. */
const cards: Record<string, CardField[]> = {
  Stock: cardFields(
    ['PartNo', '型号'],
    ['Brand', '品牌'],
    ['Pack', '封装'],
    ['Dc', '批号'],
    ['StockQty', '库存量'],
    ['CanUseQty', '可接单量', 'hidden'],
    ['WareHouse', '仓库', 'hidden'],
    ['KuWei', '库位', 'hidden'],
  ),
  ProductID: cardFields(
    ['ProductID', '产品编码'],
    ['Brand', '品牌'],
    ['Pack', '封装'],
    ['StockQty', '数量'],
    ['ClassName', '品名', 'hidden'],
  ),
};

/** By user and page. */
const chosen = kept(() => new Map<string, CardField[]>());

export const handlers: Handlers = {
  'sys/sys_config_app_stock.ashx?action=List': ({ server, user, fields: { BillPage } }) => ({
    rows: chosen(server).get(`${user.id}/${BillPage}`) ?? cards[BillPage] ?? [],
  }),
  'sys/sys_config_app_stock.ashx?action=Save'({ server, user, fields: { BillPage, DetailData } }) {
    const rows: unknown = JSON.parse(DetailData);
    if (!Array.isArray(rows)) throw new Error('DetailData 格式错误');
    chosen(server).set(`${user.id}/${BillPage}`, rows as CardField[]);
    return { Msg: '保存成功' };
  },
  /** The company's own names for some fields of its stock. */
  'sys/sys_kuozhan.ashx?action=StockCell_List': () => ({
    rows: [
      { cellname: 'COO', describe_config: '原产地' },
      { cellname: 'S1', describe_config: '入库检验' },
      { cellname: 'SPQ', describe_config: lineFields.SPQ },
    ],
  }),
};
