/*
 * Makes the list pages for one party's bills. partyDebts looks up a key's server actions and
 * wording, then returns a component that reads BillID from its page's parameters and gives
 * BillListRoot two paged requests, one for documents and one for their lines.
 */
import { useMemo } from 'react';
import { BillListRoot, type BillList } from '@/components/list/BillListRoot';
import type { ListRequest } from '@/components/list/listRequest';
import { useTabPosition } from '@/components/list/TabStrip';
import { ask, formOf } from '@/services/ask';
import { usePageParams } from '@/services/navigation';

const customer = { BillPage: 'CusList', page: 'ChuHuoDanBillCh', word: '出货', owner: '业务员' } as const;
const supplier = { BillPage: 'SupList', page: 'RuKuBillCh', word: '入库', owner: '采购员' } as const;

/** What is open, or overdue, between the house and one party, by the keys of the pages. */
const debts = {
  CusYingShou: { ...customer, documents: 'Stock_YingShou_Bill_Cus', lines: 'Stock_YingShou_Detail_Cus' },
  SupYingFu: { ...supplier, documents: 'Stock_YingFu_Bill_Sup', lines: 'Stock_YingFu_Detail_Sup' },
  CusYuQi: {
    ...customer,
    documents: 'Stock_YingShou_ChaoQi_Bill_Cus',
    lines: 'Stock_YingShou_ChaoQi_Detail_Cus',
  },
  SupYuQi: {
    ...supplier,
    documents: 'Stock_YingFu_ChaoQi_Bill_Sup',
    lines: 'Stock_YingFu_ChaoQi_Detail_Sup',
  },
};

/**
 * The owner's title is the part that differs: a customer's card reads 业务员:, a supplier's 采购员:.
 */
const cards = (owner: string): Pick<BillList, 'documentCard' | 'lineCard'> => ({
  documentCard: {
    top: ['CompanyName', 'PEDate', 'RMBAmount'],
    titleElse: 'PENO',
    fields: [
      { name: '单号:', key: 'PENO' },
      { name: `${owner}:`, key: 'OwnerID' },
    ],
  },
  lineCard: { top: ['PENO', '', 'RMBAmount'] },
});

/**
 * One object for every render, so params keeps its identity.
 */
const noCriteria = {};

/**
 * Call it outside rendering: each call returns a new component type, which React would mount
 * afresh, losing its state.
 */
export function partyDebts(key: keyof typeof debts) {
  const { BillPage, documents, lines, page, word, owner } = debts[key];
  const list = cards(owner);
  return function PartyDebts() {
    const { BillID } = usePageParams<{ BillID: string | number }>();
    const position = useTabPosition();
    // Made anew when BillID changes; the rest is fixed by the key. The first argument of a request
    // is ignored, as there are no criteria here.
    const requests = useMemo(() => {
      const request =
        (action: string): ListRequest =>
        (_, pageindex) =>
          ask(`stock/select.ashx?action=${action}`, {
            query: { BillPage, pageindex, pagesize: 20, para: BillID },
            body: formOf(),
          });
      return { list: request(documents), lines: request(lines) };
    }, [BillID]);
    return (
      <BillListRoot {...list} {...{ page, word, requests, position }} params={noCriteria} totals={false} />
    );
  };
}
