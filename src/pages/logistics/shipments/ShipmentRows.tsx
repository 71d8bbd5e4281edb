import { useCallback, type ComponentType } from 'react';
import type { CardLayout, Row } from '@/components/list/cards/card';
import type { Criteria } from '@/components/list/criteria';
import type { ListRequest } from '@/components/list/listRequest';
import { TabList, type CardProps } from '@/components/list/TabList';
import { usePages } from '@/components/list/usePages';
import { goodsMoves } from '@/services/endpoints';

interface ShipmentRowsProps {
  request: ListRequest;
  params: Criteria;
  card: ComponentType<CardProps<Row>>;
  layout: CardLayout;
}

/** One list without tabs and totals. */
export function ShipmentRows({ request, params, ...list }: ShipmentRowsProps) {
  const load = useCallback((pageindex: number) => request(params, pageindex), [request, params]);
  return <TabList {...list} pages={usePages(load, { changes: goodsMoves })} />;
}
