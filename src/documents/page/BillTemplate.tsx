import { memo, useEffect, useMemo, useState, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { BillForm } from '@/components/form/BillForm';
import { BillActionSheet, type SheetAction } from '@/components/record/BillActionSheet';
import { BillHeaderOther } from '@/components/record/BillHeader';
import { RecordPage } from '@/components/record/RecordPage';
import type { PartIcon } from '@/components/table';
import { Text } from '@/components/ui/Text';
import { edge, space } from '@/components/ui/theme';
import { useLeave } from '@/components/useLeave';
import { useOpen } from '@/components/useOpen';
import { showAlert } from '@/platform/alert';
import { InertView } from '@/platform/InertView';
import { AppEvents } from '@/services/events';
import type { BillParams } from '@/services/billPages';
import { textOf } from '@/services/format';
import { usePageParams } from '@/services/navigation';
import type { BillRecord } from '@/services/rows';
import { Logout } from '@/services/sessionCheck';
import type { DocumentType, PageLayout } from '../engine/types';
import { standardActions } from './sheetActions';
import { billTabs, type TabName } from './billTabs';
import { useAnswer } from './useAnswer';
import type { BillId } from './requests';
import { useBill, type ShownBill } from './useBill';
import { useBillFiles } from './useBillFiles';
import { useColumns } from './useColumns';
import { useLinePictures } from './useLinePictures';
import { useLineSearch } from './useLineSearch';
import { useLineTable } from './useLineTable';
import { useUpload, type Upload } from './useUpload';

/** What the tiles of a page can do with the document. */
export interface BillActions extends ShownBill {
  /** Sends pictures to the document. */
  upload: Upload;
  /** Opens "更多操作". */
  openSheet: () => void;
}

/** What the page needs to know of a type. */
interface ShownType
  extends Pick<DocumentType, 'BillPage'>, Partial<Pick<DocumentType, 'tabs' | 'summed' | 'shipTo'>> {
  layout: PageLayout;
  requests: Pick<DocumentType['requests'], 'view'>;
  /** Serves the neighbours, where that isn't the handler of all documents. */
  neighbours?: string;
}

export interface BillTemplateProps {
  type: ShownType;
  /** A page's own fields and columns, in place of the type's. */
  layout?: PageLayout;
  tabs?: readonly TabName[];
  /** Whether the user may see a document. Some may, though the server refuses them. */
  admits?: Parameters<typeof useBill>[0]['admits'];
  /** In place of the arrows, the upload and "更多操作". */
  header?: (bill: BillActions) => ReactNode;
  /** In place of the entries that every document has. */
  actions?: readonly SheetAction[];
  lineIcon?: (line: BillRecord) => PartIcon | undefined;
  /** In place of everything, where the server gives no document for the id that the user has come with. */
  missing?: (id: BillId, reason: string) => ReactNode;
  /** Pinned below everything that scrolls. */
  foot?: (bill: ShownBill) => ReactNode;
}

const noTabs: readonly TabName[] = [];

/** The page of one document, whatever its type. */
export function BillTemplate({
  type,
  layout = type.layout,
  tabs: names = type.tabs ?? noTabs,
  admits,
  header = standardHeader,
  actions,
  lineIcon,
  missing,
  foot,
}: BillTemplateProps) {
  const leave = useLeave();
  const { title = '' } = usePageParams<BillParams>();
  const bill = useBill({
    BillPage: type.BillPage,
    view: type.requests.view,
    neighbours: type.neighbours,
    admits,
    onRefused: async (isShown) => {
      // An expired session is refused in the same words.
      if (!isShown() || (await Logout()) || !isShown()) return;
      showAlert('提示', '无权限。', [{ text: '确认', onPress: leave }]);
    },
  });
  const { BillPage, id, reading, failed, refused } = bill;
  const shipTo = useAnswer(type.shipTo, { BillPage, BillID: id, reading });
  const { head } = bill;
  const inPlace = !head && bill.reason !== undefined && missing?.(id, bill.reason);
  const address = useMemo(
    () => (type.shipTo ? { text: shipTo.content, retry: shipTo.retry } : undefined),
    [type.shipTo, shipTo.content, shipTo.retry],
  );

  const turned = useState(0);
  const [, turn] = turned;
  const linesTab = names.indexOf('明细');
  // Some lines are about money alone.
  const hasParts = layout.TableDsl.some(({ key }) => key === 'PartNo');
  const search = useLineSearch(linesTab >= 0 && hasParts && !inPlace, () => turn(linesTab));

  const files = useBillFiles(bill, names);
  const { lines, count } = useLinePictures(BillPage, bill.lines);
  const upload = useUpload(bill, (line) => {
    if (!line) return files.reload();
    void bill.reload();
    void count(line);
  });
  const columns = useColumns(id === '' ? undefined : BillPage, layout, bill.arrival);
  const table = useLineTable({
    columns: columns.shown,
    lines,
    summed: type.summed === true && bill.head !== undefined,
    searchText: search.text,
    upload,
    lineIcon,
  });
  const tabs = billTabs(names, { bill, lines: table, files });
  const missed = search.text !== '' && lines.length > 0 && !table.data.length;

  const sheet = useOpen();
  if (inPlace)
    return (
      <RecordPage title={title} record={{}}>
        {inPlace}
      </RecordPage>
    );
  const company = textOf(head?.CompanyName) || (failed || head ? '' : '加载中...');
  return (
    <>
      <RecordPage
        title={[title, company].filter(Boolean).join(' - ')}
        record={{ content: head, retry: refused ? undefined : bill.retry }}
        header={
          <>
            {header({ ...bill, upload, openSheet: sheet.onOpen })}
            {id !== '' && <ScannedCode key={id} BillPage={bill.BillPage} BillID={String(id)} />}
          </>
        }
        // What belongs to the document is asked for only once the user may see it.
        tabs={tabs.map((tab) => {
          if (!reading && failed) return { ...tab, titles: undefined, body: null };
          if (tab.name === '明细' && missed) return { ...tab, body: search.nothing };
          return tab;
        })}
        turned={turned}
        // Its buttons mean the document that has been asked for.
        foot={foot && <InertView inert={bill.isWalking}>{foot(bill)}</InertView>}
      >
        {!refused && (
          <BillForm
            title="单据信息"
            fields={layout.HeadDSLView}
            arranged={layout.HEADDSLVIEW}
            record={head}
            address={address}
          />
        )}
      </RecordPage>
      {search.dialog}
      <BillActionSheet
        isOpen={sheet.isOpen}
        onClose={sheet.onClose}
        BillID={id}
        actions={
          actions ?? standardActions(layout, { openSettings: columns.openSettings, close: sheet.onClose })
        }
      />
    </>
  );
}

const standardHeader = ({ goTo, upload, openSheet }: BillActions) => (
  <StandardTiles {...{ goTo, upload, openSheet }} />
);

const StandardTiles = memo(function StandardTiles({
  goTo,
  upload,
  openSheet,
}: Pick<BillActions, 'goTo' | 'upload' | 'openSheet'>) {
  return (
    <BillHeaderOther
      onPrevious={() => goTo('ViewUp')}
      onNext={() => goTo('ViewDown')}
      onUpload={() => upload()}
      onMore={openSheet}
    />
  );
});

/** The waybill that was scanned for this document, on a page above it. */
function ScannedCode({ BillPage, BillID }: { BillPage: string; BillID: string }) {
  const [code, setCode] = useState('');
  useEffect(
    () =>
      AppEvents.addListener('code', (scanned) => {
        if (scanned.BillPage === BillPage && scanned.BillID === BillID) setCode(scanned.code);
      }),
    [BillPage, BillID],
  );
  return code !== '' && <Text style={styles.scanned}>{`扫码：${code}`}</Text>;
}

const styles = StyleSheet.create({
  scanned: { paddingHorizontal: edge.text, paddingBottom: space.sm },
});
