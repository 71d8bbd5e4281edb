import { StackActions, useNavigation, useRoute } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { SureModal, type SureModalHandle } from '@/components/ui/SureModal';
import { nameOfChange, type Change } from '@/services/ask';
import { $ShowToast } from '@/services/events';
import type { StackPage } from '@/services/navigation';
import { ownKey } from '@/services/storage';
import { failureText, report, type Reply } from '../report';
import { isJustTaken, noteTaken } from './justTaken';

/** What the page was opened with. */
export type ScanParams = Partial<Record<'id' | 'BillID' | 'BillPage', string | number>>;

/** What the user is told, and how the page is left; it stays where nothing says so. */
export interface Outcome {
  say?: string;
  /** Milliseconds until the page is left. After a failure it waits until the user has read why. */
  leaveAfter?: number;
  /** Takes the scanner's place; else the page below comes back. */
  open?: StackPage;
}

/** What becomes of a code. A failure is told with the code behind it. */
export interface ScanFlow {
  /** Over the frame. */
  title: string;
  /** Codes that may still be before the camera when the scanner opens. */
  passesOver?: (code: string, params: ScanParams) => boolean;
  /** Takes a code again that it has just taken; no other scanner does. */
  takesAgain?: boolean;
  /** The request that a code leads to; none for a code that doesn't belong here. */
  request?: (code: string, params: ScanParams) => ({ path: string } & Change<Reply>) | undefined;
  done: (code: string, reply: Reply, params?: ScanParams) => Outcome;
  /** Names what has failed then. */
  failed?: Pick<Outcome, 'leaveAfter'> & { step: string };
  /** Where a code that doesn't belong here is answered otherwise. */
  refused?: { say: string };
}

/** Why a scanner takes no code: one is on its way to the server, or the page is about to be left. */
export type Pause = 'sending' | 'leaving';

/** Who waits for a step that is under way: whoever scans the same code again hears of the first post. */
const waiting = new Map<string, (reply?: Reply, reason?: unknown) => void>();

/** Carries a flow out: `scan` takes the codes, `dialog` stands over the page. */
export function useScan(
  { title, request, done, failed, refused, passesOver, takesAgain }: ScanFlow,
  after?: (code: string) => void,
) {
  const navigation = useNavigation();
  const params = (useRoute().params ?? {}) as ScanParams;
  const dialog = useRef<SureModalHandle>(null);
  const onRead = useRef<() => void>(undefined);
  const [pause, setPause] = useState<Pause>();

  const follow = ({ say, leaveAfter, open }: Outcome, hasFailed = false) => {
    // An iPhone doesn't close a dialog that still opens: it would lie unseen over the next page, and take every tap.
    if (say && leaveAfter === 0) $ShowToast({ type: 'success', text: say });
    else if (say) dialog.current?.settingModal(say);
    if (leaveAfter === undefined) return setPause(undefined);
    if (say) setPause('leaving');
    const leave = () => {
      if (!navigation.isFocused()) return setPause(undefined);
      if (open) navigation.dispatch(StackActions.replace(open.name, open.params));
      else navigation.goBack();
    };
    if (hasFailed) onRead.current = leave;
    else setTimeout(leave, leaveAfter);
  };
  const fail = (say?: string, { leaveAfter }: Outcome = {}) => {
    if (navigation.isFocused()) return follow({ say, leaveAfter }, true);
    // The user has left, and thinks that it went well.
    setPause(undefined);
    if (say) $ShowToast({ type: 'error', text: say });
  };

  const scan = (code: string) => {
    if (!request) {
      const outcome = done(code, {});
      if (outcome.open) noteTaken(code, title, takesAgain);
      return follow(outcome);
    }
    const step = request(code, params);
    if (!step)
      return refused
        ? fail(`${refused.say}，${code}`)
        : fail(failed && failureText(failed.step, code), failed);
    const { path, ...call } = step;
    // The user may go on before the answer comes.
    if (takesAgain) noteTaken(code, title, takesAgain);
    setPause('sending');
    const key = ownKey(nameOfChange(path, call));
    const isFirst = !waiting.has(key);
    waiting.set(key, (reply, reason) => {
      if (!reply) return fail(failed && failureText(failed.step, code, reason), failed);
      if (!takesAgain) noteTaken(code, title);
      follow(done(code, reply, params));
      after?.(code);
    });
    if (isFirst)
      report(path, call, (...told) => waiting.get(key)?.(...told)).finally(() => waiting.delete(key));
  };
  const read = () => {
    onRead.current?.();
    onRead.current = undefined;
  };
  const objection = (code: string) => {
    if (passesOver?.(code, params)) return refused?.say ?? '';
    return isJustTaken(code, title) ? '刚扫过，请移开后再扫' : undefined;
  };
  return { scan, pause, objection, dialog: <SureModal ref={dialog} sure={read} /> };
}
