import { useNavigation, useRoute } from '@react-navigation/native';
import { useCallback, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { openPromise, useOpened } from '@/components/lazyPage';
import type { Retry } from '@/components/readings';
import { useRecord } from '@/components/record/useRecord';
import type { BillPage, BillParams } from '@/services/billPages';
import { documentMoves } from '@/services/endpoints';
import { quietly } from '@/services/http';
import { $ShowToast } from '@/services/events';
import { mayView } from '@/services/mayView';
import { recordsOf, type BillRecord } from '@/services/rows';
import { SessionOver } from '@/services/session';
import { GetBillView_UD, type BillId, type Neighbour } from './requests';

interface View {
  head: BillRecord;
  lines: BillRecord[];
}

/** The document that a page shows. */
export interface ShownBill {
  BillPage: BillPage;
  id: BillId;
  /** Absent until the document has arrived. */
  head?: BillRecord;
  lines: BillRecord[];
  failed: boolean;
  retry?: Retry;
  /** The server doesn't let the user see it. */
  refused: boolean;
  /** Why the server gave none, in its own words. */
  reason?: string;
  /** Grows whenever what belongs to the document is to be read anew; 0 until the server has let the user in. */
  reading: number;
  /** Ends once the document has arrived, or failed to. What is drawn with it can wait for that. */
  arrival: Promise<void>;
  reload: () => Promise<void>;
  goTo: (neighbour: Neighbour) => void;
  /** The user has asked for a neighbour, and means that one. */
  isWalking: boolean;
}

/**
 * A document as it was sent: a pair of head and lines, or a head alone. Null when the reply is neither, as it is at either
 * end of the order.
 */
export function readSent(reply: unknown): View | null {
  const [first, rest] = Array.isArray(reply) ? reply : [reply, undefined];
  if (typeof first !== 'object' || first === null || !Object.keys(first).length) return null;
  return { head: first, lines: recordsOf(rest) };
}

/** The same for a document's own page: some name a second company, and without tax there is no price with tax. */
export function readView(reply: unknown): View | null {
  const sent = readSent(reply);
  if (!sent) return null;
  const { head, lines } = sent;
  return {
    head: String(head.Types) === '2' ? { ...head, CompanyName: head.CompanyName2 } : head,
    lines: Number(head.Tax ?? 0) === 0 ? lines.map((line) => ({ ...line, UPIncludeTax: '--' })) : lines,
  };
}

const say = (text: string) => $ShowToast({ type: 'error', text });

interface BillSource {
  BillPage: BillPage;
  view: (id: BillId) => Promise<unknown>;
  /** Whether the user may see a document; everybody may where that isn't asked. */
  admits?: (BillPage: BillPage, id: BillId) => Promise<boolean>;
  /** Told whether the document is still the one on screen. */
  onRefused?: (isShown: () => boolean) => void;
  /** What becomes of the answer. */
  read?: typeof readView;
  /** Serves the neighbours, where that isn't the handler of all documents. */
  neighbours?: string;
}

const noLines: BillRecord[] = [];

const refusal = new Error('The user may not see the document.');

/** The document on screen: the one that the page was opened with, or a neighbour that the user has moved on to. */
export function useBill({
  BillPage,
  view,
  admits = mayView,
  onRefused,
  read: readReply = readView,
  neighbours,
}: BillSource): ShownBill {
  const { params } = useRoute();
  const navigation = useNavigation();
  const isOpened = useOpened();
  const { BillID = '' } = (params ?? {}) as Partial<BillParams>;
  const [readings, setReadings] = useState({ id: BillID, count: 0 });
  const letIn = (id: BillId) => setReadings((now) => ({ id, count: now.id === id ? now.count + 1 : 1 }));
  const onScreen = useRef<BillId>(BillID);
  const [[arrival, arrive]] = useState(openPromise);

  const read = async (id: BillId, again: boolean) => {
    if (!(await admits(BillPage, id))) {
      onRefused?.(() => onScreen.current === id && navigation.isFocused());
      throw refusal;
    }
    // What belongs to the document is asked for after it.
    const content = await (again ? quietly(() => view(id)) : view(id))
      .then(readReply)
      .finally(() => onScreen.current === id && letIn(id));
    if (!content) throw new Error('No document');
    return content;
  };
  const walked = useRef<{ id: BillId; found: View }>(undefined);
  const load = async (id: BillId, again: boolean) => {
    const there = walked.current;
    walked.current = undefined;
    return there?.id === id ? there.found : read(id, again).finally(arrive);
  };
  const record = useRecord(isOpened ? BillID : undefined, load, { changes: documentMoves, opening: params });

  const { id = BillID, content, failed, retry, reason, reload, show } = record;
  useLayoutEffect(() => {
    onScreen.current = id;
  });
  const { walk, isWalking } = useWalk({ BillPage, id, neighbours, admits }, (next, found) => {
    show(next, found);
    letIn(next);
    arrive();
    // A reload and a copied address lead to what is on screen.
    walked.current = { id: next, found };
    navigation.setParams({ BillID: next } as object);
  });
  const reading = readings.id === id ? readings.count : 0;
  return {
    BillPage,
    id,
    head: content?.head,
    lines: content?.lines ?? noLines,
    failed,
    retry,
    refused: reason === refusal,
    reason: reading > 0 ? retry?.refusal : undefined,
    reading,
    arrival,
    reload,
    goTo: walk,
    isWalking,
  };
}

type Walk = Pick<ShownBill, 'BillPage' | 'id'> &
  Pick<Required<BillSource>, 'admits'> &
  Pick<BillSource, 'neighbours'>;

/**
 * Goes to neighbours, one for each call. Calls that come while the server is still answering wait for their turn; only the
 * document at which they end is shown.
 */
function useWalk(
  { BillPage, id, neighbours, admits }: Walk,
  arrive: (id: BillId, view: View) => void,
): { walk: ShownBill['goTo']; isWalking: boolean } {
  const here = useRef({ id, arrive });
  useEffect(() => {
    here.current = { id, arrive };
  });
  const steps = useRef<Neighbour[]>([]);
  /** One that the user may not see is in nobody's way: the next step in the same direction goes on from there. */
  const refused = useRef<{ from: BillId; step: Neighbour; at: BillId }>(undefined);

  const go = useCallback(async () => {
    let from = here.current.id;
    /** The user has gone elsewhere, or the page has been opened for another document. */
    const left = () => here.current.id !== from;
    let [at, taken] = [from, 0];
    let found: View | undefined;
    while (steps.current.length) {
      const step = steps.current.shift()!;
      if (!taken && refused.current?.from === from && refused.current.step === step) at = refused.current.at;
      const view = readView(await GetBillView_UD({ BillID: at, BillPage }, step, neighbours));
      if (left()) return;
      const next = view?.head.BillID as BillId | undefined;
      if (view && next && !['0', String(at)].includes(String(next))) {
        [at, found] = [next, view];
        taken++;
      } else {
        steps.current = [];
        say('单据已到头了.');
      }
      if (steps.current.length || !found) continue;

      const admitted = await admits(BillPage, at);
      if (left()) return;
      // Between here and one that lies further away there may be others.
      refused.current = admitted || taken > 1 ? undefined : { from, step, at };
      if (!admitted) return say('无权限。');
      here.current.arrive(at, found);
      here.current.id = from = at;
      [taken, found] = [0, undefined];
    }
  }, [BillPage, neighbours, admits]);

  const walking = useRef(false);
  const [isWalking, setIsWalking] = useState(false);
  const walk = useCallback<ShownBill['goTo']>(
    (neighbour) => {
      steps.current.push(neighbour);
      if (walking.current) return;
      walking.current = true;
      setIsWalking(true);
      go()
        .catch((reason) => reason instanceof SessionOver || say('加载失败，请重试'))
        .finally(() => {
          steps.current = [];
          walking.current = false;
          setIsWalking(false);
        });
    },
    [go],
  );
  return { walk, isWalking };
}
