/*
 * Loads a document with its lines, files, pictures and counts into one `bill` state, and lets the
 * screen reload it or step to a neighbour. Both `load` and `goTo` start a numbered round and ask
 * for permission; `show` then puts the document on screen and starts the slower extras, the
 * picture counts and the address. Replies are merged as they come, so their order does not matter.
 * A reply is applied only while its round is the newest, which is what keeps two documents from
 * mixing.
 */
import { useCallback, useEffect, useRef, useState } from 'react';
import { $ShowToast } from '@/services/events';
import {
  countOf,
  GetBill_FilesCount,
  GetBill_FilesView,
  GetBill_ImgsCount,
  GetBill_ImgsView,
  GetBillView_UD,
  GetShipToAuto,
  linePictureCount,
  mayView,
  rowsOf,
  shipmentAddress,
  type BillRecord,
  type Neighbour,
} from './requests';
import type { TabName } from './tabs';

export type BillId = string | number;

interface Bill {
  /**
   * The document on screen, which differs from the `BillID` prop once `goTo` has moved on.
   */
  id: BillId;
  /** Absent until the document has arrived. */
  head?: BillRecord;
  lines: BillRecord[];
  files: BillRecord[];
  images: BillRecord[];
  counts: Partial<Record<TabName, number>>;
  failed: boolean;
}

const nothingYet = (id: BillId): Bill => ({
  id,
  lines: [],
  files: [],
  images: [],
  counts: {},
  failed: false,
});

/**
 * `getDanView`, `tabs` and `onRefused` must keep their identity between renders: `load` depends on
 * them, and a new `load` makes the effect fetch the document again.
 */
export interface BillSource {
  BillPage: string;
  BillID: BillId;
  getDanView: (call: { Query: { id: BillId } }) => Promise<unknown>;
  tabs: readonly TabName[];
  /** The head shows the address that the goods go to, which the server keeps apart. */
  needsAddress: boolean;
  /** Some may see a document that the server would refuse them. */
  seesAll: boolean;
  onRefused: () => void;
}

/**
 * Reads a document: a pair of head and lines, or a head alone. Null when the reply is neither, as it is at either end of
 * the order.
 */
export function readView(reply: unknown): { head: BillRecord; lines: BillRecord[] } | null {
  // A lone head is wrapped so that both forms take the same path. Null and an empty array both end
  // in the null return below.
  const [first, rest] = Array.isArray(reply) ? reply : [reply, undefined];
  if (typeof first !== 'object' || first === null) return null;
  const head: BillRecord = { ...first };
  // `Types` may be 2 or "2". The head was copied above, so the reply itself stays unchanged.
  if (String(head.Types) === '2') head.CompanyName = head.CompanyName2;
  // A `Tax` of 0, "0" or nothing counts as untaxed, but only for a pair; the lines then show "--"
  // in place of a price with tax.
  const untaxed = Array.isArray(reply) && !Number(head.Tax);
  const lines = rowsOf(rest).map((line) => (untaxed ? { ...line, UPIncludeTax: '--' } : { ...line }));
  return { head, lines };
}

/**
 * Undefined means that the head keeps the address it has; an empty text replaces it. A `RuKuTZ`
 * request that fails gives the empty text, whereas a failed `ChuHuoDan` request rejects and
 * changes nothing.
 */
async function addressOf(BillPage: string, BillID: BillId): Promise<string | undefined> {
  if (BillPage === 'ChuHuoDan') {
    const [first] = rowsOf(await shipmentAddress({ BillID, BillPage }));
    return first && String(first.ShipTo_Address ?? '');
  }
  if (BillPage === 'RuKuTZ') {
    const reply = await GetShipToAuto({ Query: { Type: 'sup', BillID, BillPage } }).catch(() => null);
    return String((reply as { Address?: unknown } | null)?.Address ?? '');
  }
}

/** The document on screen. What arrives for one that has been left is dropped. */
export function useBill({
  BillPage,
  BillID,
  getDanView,
  tabs,
  needsAddress,
  seesAll,
  onRefused,
}: BillSource) {
  const [bill, setBill] = useState<Bill>(() => nothingYet(BillID));
  const round = useRef(0);
  useEffect(
    () => () => {
      // Unmounting advances the round too, so replies still on their way fail their check and set
      // no state.
      round.current++;
    },
    [],
  );

  /** Starts a round; the answer tells whether it is still the newest. */
  const begin = useCallback(() => {
    // If round 4 is waiting and round 5 begins, the answer function of round 4 compares 4 with 5
    // and gives false from then on.
    const mine = ++round.current;
    return () => mine === round.current;
  }, []);

  const loadFiles = useCallback(
    (id: BillId, current: () => boolean) => {
      const Query = { BillID: id, BillPage };
      // The change is worked out from the newest state, so two counts that arrive close together
      // both survive.
      const put = (change: (bill: Bill) => Partial<Bill>) => {
        if (current()) setBill((now) => ({ ...now, ...change(now) }));
      };
      // A count that fails leaves the tab's earlier number, or none, and does not disturb the
      // document.
      const count = (tab: TabName, request: typeof GetBill_FilesCount) =>
        request({ Query }).then(
          (reply) => put(({ counts }) => ({ counts: { ...counts, [tab]: countOf(reply) } })),
          () => undefined,
        );
      if (tabs.includes('附件')) {
        count('附件', GetBill_FilesCount);
        GetBill_FilesView({ Query }).then(
          (reply) =>
            put(() => ({ files: rowsOf(reply).map((row) => ({ ...row, uri: row.Path || row.FileName })) })),
          () => undefined,
        );
      }
      if (tabs.includes('图片')) {
        count('图片', GetBill_ImgsCount);
        // Failure empties the pictures, while the files above keep their last list.
        GetBill_ImgsView({ Query }).then(
          (reply) => put(() => ({ images: rowsOf(reply) })),
          () => put(() => ({ images: [] })),
        );
      }
    },
    [BillPage, tabs],
  );

  const countPictures = useCallback(
    async (lines: BillRecord[], current: () => boolean) => {
      // Counts are gathered here and merged by line id, so lines replaced in the meantime are not
      // overwritten with old copies.
      const counts = new Map<unknown, number>();
      const show = () =>
        setBill((now) => ({
          ...now,
          lines: now.lines.map((line) => {
            const Count = counts.get(line.id);
            return Count === undefined || Count === line.Count ? line : { ...line, Count };
          }),
        }));
      for (const { id } of lines) {
        // One request at a time: the next line waits for this count.
        counts.set(id, await linePictureCount(BillPage, id));
        if (!current()) return;
        // Redraws in batches: 23 lines with different ids are shown after 10, 20 and, by the call
        // below the loop, 23 counts.
        if (counts.size % 10 === 0) show();
      }
      if (counts.size) show();
    },
    [BillPage],
  );

  /** Puts a document on the screen, whichever way it came. */
  const show = useCallback(
    (id: BillId, { head, lines }: { head: BillRecord; lines: BillRecord[] }, current: () => boolean) => {
      // For the same id, files and counts that arrived before the head are kept; for another id
      // everything of the old document goes first.
      setBill((now) => ({ ...(now.id === id ? now : nothingYet(id)), head, lines, failed: false }));
      countPictures(lines, current);
      if (!needsAddress) return;
      addressOf(BillPage, id).then(
        (address) => {
          if (address === undefined || !current()) return;
          setBill((now) => ({ ...now, head: { ...now.head, ShipTo_Address: address } }));
        },
        () => undefined,
      );
    },
    [BillPage, needsAddress, countPictures],
  );

  const load = useCallback(
    async (id: BillId) => {
      const current = begin();
      const fail = () => {
        // Only the flag is set, so a reload that fails keeps the head and lines already shown.
        if (current()) setBill((now) => ({ ...now, failed: true }));
      };
      try {
        // The question is asked even with `seesAll`, so an error here fails the load for those
        // users as well.
        const allowed = (await mayView(BillPage, id)) || seesAll;
        if (!current()) return;
        if (!allowed) return onRefused();
        // Started before the document is awaited, so that both travel at the same time; a refused
        // user never gets this far.
        loadFiles(id, current);
        const view = readView(await getDanView({ Query: { id } }));
        if (!current()) return;
        if (view) show(id, view, current);
        else fail();
      } catch {
        fail();
      }
    },
    [begin, BillPage, seesAll, onRefused, loadFiles, getDanView, show],
  );

  const [asked, setAsked] = useState(BillID);
  // Resetting during render makes React render again at once, so the old document is not painted
  // under the new id.
  if (asked !== BillID) {
    setAsked(BillID);
    setBill(nothingYet(BillID));
  }
  useEffect(() => {
    // eslint-disable-next-line react-hooks/set-state-in-effect -- nothing is set before the server has answered
    load(BillID);
  }, [BillID, load]);

  const { id } = bill;
  // Uses the id on screen, so after `goTo` it reloads the neighbour and not the document first
  // opened.
  const reload = useCallback(() => void load(id), [load, id]);

  const goTo = useCallback(
    async (action: Neighbour) => {
      const current = begin();
      const atTheEnd = () => $ShowToast({ type: 'error', text: '单据已到头了.' });
      try {
        const view = readView(await GetBillView_UD({ Query: { id, BillPage }, action }));
        if (!current()) return;
        const next = view?.head.BillID as BillId | undefined;
        // Ids are compared as text because 12 and "12" are the same document. No view, no id or
        // the same id all count as the end.
        if (!view || !next || String(next) === String(id)) return atTheEnd();
        // The neighbour's id is known only from its reply, so permission is asked after fetching
        // and before showing. A refusal leaves the present document in place.
        const allowed = (await mayView(BillPage, next)) || seesAll;
        if (!current()) return;
        if (!allowed) return $ShowToast({ type: 'error', text: '无权限。' });
        show(next, view, current);
        loadFiles(next, current);
      } catch {
        // The document on screen stays.
      }
    },
    [begin, id, BillPage, seesAll, show, loadFiles],
  );

  /** After an upload: new lists and counts of the document on screen. */
  const reloadFiles = useCallback(() => {
    // Reads the round without advancing it, so refreshing the files does not cancel a document
    // that is still loading.
    const started = round.current;
    loadFiles(id, () => started === round.current);
  }, [id, loadFiles]);

  const recountLine = useCallback(
    async (line: unknown) => {
      const started = round.current;
      const Count = await linePictureCount(BillPage, line);
      // A count of zero or a round begun meanwhile leaves the lines as they are.
      if (!Count || started !== round.current) return;
      setBill((now) => ({
        ...now,
        lines: now.lines.map((other) => (other.id === line ? { ...other, Count } : other)),
      }));
    },
    [BillPage],
  );

  return { bill, reload, goTo, reloadFiles, recountLine };
}
