import { useCallback, useState } from 'react';
import { BillForm } from '@/components/form/BillForm';
import type { DslField } from '@/components/layout/layout';
import { BillActionSheet } from '@/components/record/BillActionSheet';
import { BillHeaderHouQin } from '@/components/record/BillHeader';
import { RecordPage, type RecordTab } from '@/components/record/RecordPage';
import { useDeed } from '@/components/ui/Deed';
import { EmptyState } from '@/components/ui/EmptyState';
import { LoadingPlaceholder } from '@/components/ui/LoadingPlaceholder';
import { ink } from '@/components/ui/theme';
import { useOpen } from '@/components/useOpen';
import { useUnderWay } from '@/components/useUnderWay';
import { goodsColumns } from '@/documents/engine/columns';
import { billTabs } from '@/documents/page/billTabs';
import { readSent, useBill } from '@/documents/page/useBill';
import { useBillFiles } from '@/documents/page/useBillFiles';
import { useColumns } from '@/documents/page/useColumns';
import { useLineTable } from '@/documents/page/useLineTable';
import { useUpload } from '@/documents/page/useUpload';
import { arrangeColumns } from '@/documents/page/sheetActions';
import { approvalOf, documentOf, type ApprovalType } from '@/services/approvalTypes';
import { showFailure } from '@/services/ask';
import type { BillParams } from '@/services/billPages';
import { $ShowToast } from '@/services/events';
import { textOf } from '@/services/format';
import { openPage, usePageParams } from '@/services/navigation';
import type { BillRecord } from '@/services/rows';
import { BillShenHePeople } from './BillShenHePeople';
import { definitions } from './definitions';
import { HeadDSLPayIfNotYueJieView, HeadDSLPayYueJieView } from './heads';
import {
  deciding,
  GetShenHeView,
  GetShenHeView_Comm,
  NoShenHeShenQingPast,
  ShenHeShenQingPast,
  ShenHeShenQingPastUn,
  ShenHeState,
  type Decision,
  type Judged,
} from './requests';

export interface ApprovalDocumentParams extends BillParams {
  /** Any code of the approval. */
  BillPath: string;
  /** What the list has just told of it. A record stays out of the address, which would say it for ever. */
  listed?: { decided: Decision };
}

/** A document, customer or supplier that is up for approval. */
export default function ApprovalDocument() {
  const { BillPath = '', BillID } = usePageParams<ApprovalDocumentParams>();
  const type = approvalOf(BillPath);
  // Each document asks once what is under way on it.
  return type ? (
    <Document key={BillID} type={type} />
  ) : (
    <EmptyState icon="material/stamper" text="审核类型不存在" />
  );
}

/** What a document calls its company tells which of the two it is. */
const openCompany = (fields: readonly DslField[], BillID: string) =>
  fields.some(({ name }) => name === '客户名称')
    ? openPage('CusListBillCh', { BillID, title: '客户' })
    : openPage('SupListBillCh', { BillID, title: '供应商' });

/** Whoever is asked to approve a document may read it. */
const everybody = async () => true;

function Document({ type }: { type: ApprovalType }) {
  const opening = usePageParams<ApprovalDocumentParams>();
  const { title = type.name } = opening;
  const { head: fields, tabs: names, columns: builtIn = goodsColumns, judged } = definitions[type.BillPage];
  const isDocument = names.length > 0;
  const view = isDocument ? GetShenHeView : GetShenHeView_Comm;
  const bill = useBill({
    BillPage: documentOf(type),
    view: (id) => view(type, id),
    admits: everybody,
    read: readSent,
  });
  const { id, head, lines, failed, reload } = bill;

  const { BillPage, reading } = bill;
  const columns = useColumns(
    isDocument ? BillPage : undefined,
    { TableDsl: builtIn, HeadDSLView: fields },
    bill.arrival,
  );
  const upload = useUpload(bill, () => void reload());
  const addPictures = useCallback((line?: BillRecord) => upload(line && { ...line, imageid: '' }), [upload]);
  const table = useLineTable({
    columns: columns.shown,
    lines,
    summed: false,
    searchText: '',
    upload: addPictures,
  });
  const files = useBillFiles(bill, names);
  const tabs = names.map((name): RecordTab => {
    if (name === '审核') return { name, body: <LoadingPlaceholder isEmpty /> };
    if (name === '审核人相关')
      return { name, body: <BillShenHePeople {...{ BillPage, reading }} BillID={id} /> };
    return billTabs([name], { bill, lines: table, files })[0];
  });

  const sheet = useOpen();
  const seen = failed ? undefined : head;
  /** What has been decided here, as long as the page shows what it was opened for. */
  const [own, setOwn] = useState<{ opening: object; decided: Decision }>();
  const { decided } = (own?.opening === opening ? own : opening.listed) ?? {};
  const [resting, begin] = useUnderWay<Decision | void>(
    deciding({ type, BillID: id }),
    (decided) => decided && setOwn({ opening, decided }),
  );
  /** No decision without the document. */
  const act = useDeed((decision: (judged: Judged, head: BillRecord) => Promise<Decision | undefined>) => {
    if (seen) {
      const judged = { type, BillID: id, name: textOf(seen.PENO) || textOf(seen.CompanyName) };
      const tell = (reason: unknown) => showFailure(reason, '审核失败，请重试', judged.name);
      return begin(() => decision(judged, seen).catch(tell));
    }
    $ShowToast({
      type: 'warning',
      text: failed ? '单据加载失败，请重试后再审核' : '单据加载中，请稍后再审核',
    });
  }, seen && id);
  const approve = async (document: Judged, record: BillRecord) => {
    if (judged) {
      const objection = await ShenHeState(type, id, record, judged);
      if (objection !== '') {
        $ShowToast({ type: 'warning', text: objection || '暂时无法审核，请稍后重试' });
        return undefined;
      }
    }
    return ShenHeShenQingPast(document);
  };
  const company = textOf(head?.CompanyName) || (failed || head ? '' : '加载中...');
  const byMonth = head?._checkbox_IfNotYueJieCusVen !== 'on';
  return (
    <>
      <RecordPage
        title={[title, company].filter(Boolean).join(' - ')}
        record={bill}
        header={
          <BillHeaderHouQin
            tiles={[
              decided === 'pass'
                ? { text: '已通过', icon: 'ant/check', color: ink.green }
                : {
                    text: '通过',
                    icon: 'ant/check',
                    backgroundColor: ink.green,
                    onPress: () => act(approve),
                    rests: resting,
                  },
              decided === 'unpass'
                ? { text: '未通过', icon: 'ant/close', color: ink.red }
                : {
                    text: '不通过',
                    icon: 'ant/close',
                    onPress: () => act(NoShenHeShenQingPast),
                    rests: resting,
                  },
              { text: '更多操作', icon: 'ion/ellipsis-horizontal', onPress: sheet.onOpen },
            ]}
          />
        }
        tabs={tabs}
      >
        {(head || !failed) && (
          <BillForm
            title="单据信息"
            fields={fields}
            record={head}
            onOpenCompany={isDocument ? () => openCompany(fields, textOf(head?.VendorID)) : undefined}
          />
        )}
        {!isDocument && head && (
          <BillForm
            title="财务信息"
            fields={byMonth ? HeadDSLPayYueJieView : HeadDSLPayIfNotYueJieView}
            record={head}
          />
        )}
      </RecordPage>
      <BillActionSheet
        isOpen={sheet.isOpen}
        onClose={sheet.onClose}
        BillID={id}
        actions={[
          { text: '反审', onPress: () => act(ShenHeShenQingPastUn) },
          ...arrangeColumns({
            openSettings: isDocument ? columns.openSettings : undefined,
            close: sheet.onClose,
          }),
        ]}
      />
    </>
  );
}
