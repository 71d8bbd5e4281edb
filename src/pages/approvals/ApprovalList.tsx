import { useCallback, useMemo, type ComponentType } from 'react';
import { BillListFrame } from '@/components/list/BillListFrame';
import { BillListItemBtn } from '@/components/list/cards/BillListItemBtn';
import { BillListNewRoot } from '@/components/list/cards/BillListNewRoot';
import type { Row } from '@/components/list/cards/card';
import type { Criteria } from '@/components/list/criteria';
import { FilteredList } from '@/components/list/FilteredList';
import type { ListRequest } from '@/components/list/listRequest';
import type { CardProps } from '@/components/list/TabList';
import { useTabPosition, type TabPosition } from '@/components/list/TabStrip';
import { useDealtWith } from '@/components/list/useDealtWith';
import { usePages } from '@/components/list/usePages';
import { useTitle } from '@/components/pageHeader';
import { EmptyState } from '@/components/ui/EmptyState';
import { approvalOf, type ApprovalType } from '@/services/approvalTypes';
import type { BillParams } from '@/services/billPages';
import { textOf } from '@/services/format';
import { openPage, usePageParams } from '@/services/navigation';
import { begin } from '@/services/underWay';
import type { ApprovalDocumentParams } from './ApprovalDocument';
import { definitions } from './definitions';
import { approvalFilters } from './filters';
import {
  approving,
  deciding,
  GetDaiShenHeList,
  GetShenHeList,
  GetSHListTypeMx,
  ShenHeShenQingPast,
} from './requests';

export interface ApprovalListParams {
  title: string;
  /** Any code of the approval. */
  BillPage: string;
  /** Begins with what anybody may approve, not with the user's own share. */
  allShenHe?: boolean;
}

const everybodys = { allShenHe: true, selfShenHe: false };

/** The documents of one kind of approval. */
export default function ApprovalList() {
  const { title, BillPage = '', allShenHe } = usePageParams<ApprovalListParams>();
  const type = approvalOf(BillPage);
  const name = title || (type?.name ?? '');
  useTitle(name);
  const position = useTabPosition();

  if (!type) return <EmptyState icon="material/stamper" text="审核类型不存在" />;
  const { criteria, drawer } = approvalFilters[type.BillPage];
  return (
    <FilteredList
      name="审核"
      drawerName="ShenHeBottomDrawer"
      given={allShenHe ? everybodys : undefined}
      {...{ criteria, drawer }}
    >
      {(params) => <Stages key={type.BillPage} {...{ type, params, position }} title={name} />}
    </FilteredList>
  );
}

interface StagesProps {
  type: ApprovalType;
  title: string;
  params: Criteria;
  position: TabPosition;
}

const useStage = (list: (type: ApprovalType) => ListRequest, type: ApprovalType, params: Criteria) =>
  usePages(
    useCallback((pageindex: number) => list(type)(params, pageindex), [list, type, params]),
    { changes: [approving] },
  );

/** What waits, what has been approved, and both. */
function Stages({ type, title, params, position }: StagesProps) {
  const [waiting, deal] = useDealtWith(useStage(GetDaiShenHeList, type, params));
  const approved = useStage(GetShenHeList, type, params);
  const all = useStage(GetSHListTypeMx, type, params);

  const cards = useMemo(() => {
    const cardWith = (Mark: ComponentType<{ row: Row }>, listed?: ApprovalDocumentParams['listed']) =>
      function ApprovalCard({ row, layout }: CardProps<Row>) {
        const BillID = row.BillID as BillParams['BillID'];
        const open = () =>
          openPage('ShenHePageDetailViewBill', { BillID, title, BillPath: type.BillPage, listed });
        return (
          <BillListNewRoot {...{ row, layout }} onPress={open}>
            <Mark row={row} />
          </BillListNewRoot>
        );
      };
    const approve = (row: Row) => {
      const BillID = row.BillID as BillParams['BillID'];
      const judged = { type, BillID, name: nameOf(row) };
      return deal(BillID, async () => !!(await begin(deciding(judged), () => ShenHeShenQingPast(judged))));
    };
    return [
      cardWith(({ row }) => <BillListItemBtn title="通过" onPress={() => void approve(row)} />),
      cardWith(() => <BillListItemBtn title="反审" tone="green" />, { decided: 'pass' }),
      cardWith(({ row }) => <BillListItemBtn title={stateOf(row)} />),
    ];
  }, [type, title, deal]);
  const layout = definitions[type.BillPage].card;
  return (
    <BillListFrame
      position={position}
      tapShowsFirst
      tabs={[
        { title: '待审核', pages: waiting, card: cards[0], layout },
        { title: '已审核', pages: approved, card: cards[1], layout },
        { title: '全部订单', pages: all, card: cards[2], layout },
      ]}
    />
  );
}

/** What tells a document from the others in its list. */
const nameOf = ({ PENO, CompanyName }: Row) => textOf(PENO) || textOf(CompanyName);

/** Some rows have several states; the last one is this approval's. */
const stateOf = (row: Row) =>
  textOf(row[Object.keys(row).findLast((key) => key.includes('AuditState')) ?? '']);
