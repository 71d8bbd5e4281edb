import { useCallback, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { $ShowToast } from '@/services/events';
import { recordsOf } from '@/services/rows';
import { unlessRefused } from '@/services/session';
import { useNewest } from '@/components/useNewest';
import { GetBillView_UD, mayView, type BillQuery, type BillRecord, type Neighbour } from './requests';

export type BillId = BillQuery['BillID'];

interface Bill {
  id: BillId;
  /** Absent until the document has arrived. */
  head?: BillRecord;
  lines: BillRecord[];
  /** How often it has been loaded; 0 until the server has let the user in. */
  loads: number;
  failed: boolean;
}

const nothingYet = (id: BillId): Bill => ({ id, lines: [], loads: 0, failed: false });

export interface BillSource {
  BillPage: string;
  BillID: BillId;
  /** Whoever opens the page gives it a new one, also for the same document. */
  opening: unknown;
  getDanView: (call: { Query: { id: BillId } }) => Promise<unknown>;
  /** Some may see a document that the server would refuse them. */
  seesAll: boolean;
  onRefused: () => void;
}

/**
 * Reads a document: a pair of head and lines, or a head alone. Null when the reply is neither, as it is at either end of
 * the order.
 */
export function readView(reply: unknown): (Pick<Bill, 'lines'> & { head: BillRecord }) | null {
  const [first, rest] = Array.isArray(reply) ? reply : [reply, undefined];
  if (typeof first !== 'object' || first === null || !Object.keys(first).length) return null;
  const head: BillRecord = { ...first };
  if (String(head.Types) === '2') head.CompanyName = head.CompanyName2;
  const untaxed = Number(head.Tax ?? 0) === 0;
  return { head, lines: recordsOf(rest).map((line) => (untaxed ? { ...line, UPIncludeTax: '--' } : line)) };
}

const sayFailed = () => $ShowToast({ type: 'error', text: '加载失败，请重试' });

/** The document on screen: the one that the page was opened with, or a neighbour that the user has moved on to. */
export function useBill({ BillPage, BillID, opening, ...source }: BillSource) {
  const latest = useRef(source);
  useLayoutEffect(() => {
    latest.current = source;
  });
  const [bill, setBill] = useState(() => nothingYet(BillID));
  const { id } = bill;
  /** Every load, and every step to another document, puts an end to the loads before it. */
  const round = useRef(0);
  useEffect(() => () => void round.current++, []);

  const load = useCallback(
    async (id: BillId) => {
      const mine = ++round.current;
      const overtaken = () => mine !== round.current;
      try {
        const allowed = (await mayView(BillPage, id)) || latest.current.seesAll;
        if (overtaken()) return;
        if (!allowed) return latest.current.onRefused();
        setBill((now) => ({ ...now, loads: now.loads + 1, failed: false }));
        const reply = await latest.current.getDanView({ Query: { id } });
        if (overtaken()) return;
        const view = readView(unlessRefused(reply));
        setBill((now) => ({ ...now, ...view, failed: !view }));
      } catch {
        if (!overtaken()) setBill((now) => ({ ...now, failed: true }));
      }
    },
    [BillPage],
  );

  const [openedBy, setOpenedBy] = useState(opening);
  if (openedBy !== opening) {
    setOpenedBy(opening);
    setBill(nothingYet(BillID));
  }
  // eslint-disable-next-line react-hooks/set-state-in-effect -- nothing is set before the server has answered
  useEffect(() => void load(BillID), [opening, BillID, load]);

  const step = useNewest();
  const goTo = useCallback(
    (action: Neighbour) => {
      const from = round.current;
      const left = () => from !== round.current;
      step(
        async () => {
          const reply = await GetBillView_UD({ Query: { id, BillPage }, action });
          if (left()) return;
          const view = readView(unlessRefused(reply));
          const next = view?.head.BillID as BillId | undefined;
          if (!view || !next || String(next) === String(id)) return '单据已到头了.';
          const allowed = (await mayView(BillPage, next)) || latest.current.seesAll;
          return allowed ? { ...view, id: next } : '无权限。';
        },
        (outcome) => {
          if (!outcome || left()) return;
          if (typeof outcome === 'string') return $ShowToast({ type: 'error', text: outcome });
          round.current++;
          setBill(({ loads }) => ({ ...outcome, loads: loads || 1, failed: false }));
        },
        sayFailed,
      );
    },
    [step, id, BillPage],
  );

  const reload = useCallback(() => void load(id), [load, id]);
  return { bill, reload, goTo };
}
