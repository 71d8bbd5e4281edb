import { lineFields } from '@/documents/engine/lineFields';

/** The line fields that lists can be searched by. A drawer sends the label, seldom the field's name. */
export const searchFields: Record<string, string> = {
  型号: 'PartNo',
  品牌: 'Brand',
  封装: 'Pack',
  批号: 'DC',
  品名: 'Type',
  丝印: 'SiYin',
  产品编码: 'ProductID',
  客户料号: 'MaterialNO',
  产地: 'COO',
  明细备注: 'Descr',
  仓库: 'WareHouse',
  库位: 'KuWei',
};

/** Labels that some drawers send without asking which there are. */
export const searchedFields: Record<string, string> = {
  ...searchFields,
  型号备注1: 'PartMemo1',
  型号备注2: 'PartMemo2',
  型号备注3: 'PartMemo3',
  型号备注4: 'PartMemo4',
  型号备注5: 'PartMemo5',
};

export interface Column {
  name: string;
  key: string;
  show: string;
  fixed: string;
  width: string;
}

/** The column layout as the server keeps it. It counts the id of a line's picture among the columns. */
export function columnsOf(names: string): Column[] {
  const columns = names.split(' ').map((entry) => {
    const [key, name = (lineFields as Record<string, string>)[key]] = entry.split(':');
    if (!name) throw new Error(`The column ${key} needs a label`);
    const isPartNo = key === 'PartNo';
    return { name, key, show: '1', fixed: isPartNo ? '1' : '0', width: isPartNo ? '150' : '100' };
  });
  return [...columns, { name: '图片', key: 'imageid', show: '0', fixed: '0', width: '60' }];
}
