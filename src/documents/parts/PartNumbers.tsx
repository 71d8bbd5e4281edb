import { useMemo } from 'react';
import { BillListNewRoot } from '@/components/list/cards/BillListNewRoot';
import type { CardLayout, Row } from '@/components/list/cards/card';
import { getParams, type ListRequest } from '@/components/list/listRequest';
import { SearchedList } from '@/components/list/SearchedList';
import type { CardProps } from '@/components/list/TabList';
import { ask } from '@/services/ask';
import { textOf } from '@/services/format';
import { openPage } from '@/services/navigation';
import { criteria, drawer } from './filter';
import type { PartNumberList } from './catalogue';

const layout: CardLayout = {
  top: ['PENO', '', 'SalePrice'],
  titleElse: 'MaterialNO',
  fields: [
    { name: '型号:', key: 'PartNo' },
    { name: '品牌:', key: 'Brand' },
    { name: '封装:', key: 'Pack' },
  ],
};

/** What customers or suppliers call the company's parts. */
export function PartNumbers({ handler, page }: Pick<PartNumberList, 'handler' | 'page'>) {
  const { request, card } = useMemo(
    () => ({
      request: ((params, pageindex) =>
        ask(`${handler}?action=List_Detail`, {
          query: { pageindex },
          body: getParams(params),
        })) satisfies ListRequest,
      card: (props: CardProps<Row>) => {
        const ProductID = textOf(props.row.ProductID);
        return (
          <BillListNewRoot
            {...props}
            onPress={ProductID ? () => openPage(page, { BillID: props.row, ProductID }) : undefined}
          />
        );
      },
    }),
    [handler, page],
  );
  return (
    <SearchedList
      name="代用型号"
      drawerName="CusListBottomDrawer"
      filterOpen={false}
      placeholder="请输入型号"
      {...{ criteria, drawer, request, card, layout }}
    />
  );
}
