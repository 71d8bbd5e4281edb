import { useFocusEffect, useNavigation, usePreventRemove, useRoute } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { showAlert } from '@/platform/alert';
import { onBack } from '@/platform/backButton';
import { closeKeyboard } from '@/platform/keyboard';
import { isReadingFiles } from '@/platform/reading';
import { draftKey, draftOf, keepDraft } from '@/services/drafts';
import { $ShowToast } from '@/services/events';
import { beginningOf } from '@/services/format';
import { countUnanswered } from '@/services/http';
import { sessionKey } from '@/services/session';
import type { FormState } from '../ui/FormScroll';
import { reading, type TooLong } from '../ui/textLimits';
import { useLeave } from '../useLeave';
import { useUnderWay } from '../useUnderWay';
import { isEdited, layOver, withSent, withUnclear, wordsOf, type Edited, type Followed } from './layOver';

const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other);

type Edit<Value> = Value | ((now: Value) => Value);

export interface Draft<Value> extends FormState {
  value: Value;
  /** Takes what the user enters. */
  enter: (edit: Edit<Value>) => void;
  /** Takes what isn't his, or is saved already. */
  fill: (edit: (now: Value) => Value) => void;
  /** Runs a save. When that gives something, the page closes, unless it goes on as `then` says. Else all stays as it is. */
  submit: (save: () => Promise<unknown>, then?: () => void) => Promise<void>;
}

interface Kept {
  /** Names one of several things that a page keeps. */
  part?: string;
  /** The form changes a record that the server holds: only what the user has changed is his, all else comes from there. */
  stored?: boolean;
  followed?: Followed;
}

/** State that outlives its page, an expired session and a reload, as long as it isn't what it was at first. `drop` forgets it. */
export function useKept<Value>(start: Value | (() => Value), { part, stored, followed = {} }: Kept = {}) {
  const route = useRoute();
  // The user who began it: the session may be over when it is kept.
  const [key] = useState(() => draftKey(route, part));
  const [state, setState] = useState((): Edited<Value> => {
    const now = start instanceof Function ? start() : start;
    const kept = draftOf(key);
    const fresh = { first: now, value: now, sent: [] };
    if (!stored) return { ...fresh, value: (kept as Value | undefined) ?? now };
    return isEdited<Value>(kept) ? layOver(kept, now, followed) : fresh;
  });
  const { first, value, others } = state;
  const enter = useCallback(
    (edit: Edit<Value>) =>
      setState((now) => ({ ...now, value: edit instanceof Function ? edit(now.value) : edit })),
    [],
  );
  /** Changes what is kept of a record, too: the page may be gone by now. */
  const note = useCallback(
    (edit: (now: Edited<Value>) => Edited<Value>) => {
      setState(edit);
      const left = draftOf(key);
      if (isEdited<Value>(left)) keepDraft(key, edit(left));
    },
    [key],
  );
  const fill = useCallback(
    (edit: (now: Value) => Value) =>
      note((now) => ({ ...now, first: edit(now.first), value: edit(now.value) })),
    [note],
  );
  /** Where somebody else has changed the same, the user keeps his own or takes the others'. */
  const settle = useCallback(
    (isOwn: boolean) =>
      setState(({ others, ...now }) => ({
        ...now,
        first: { ...now.first, ...others },
        value: isOwn ? now.value : { ...now.value, ...others },
      })),
    [],
  );
  /** Saves it, and notes what the server may have taken of a record. */
  const attempt = async (save: () => Promise<unknown>): Promise<boolean> => {
    if (!stored) return Boolean(await save());
    const before = countUnanswered();
    setState(withSent);
    const isSaved = Boolean(await save());
    if (isSaved || countUnanswered() === before) return isSaved;
    note(withUnclear);
    return false;
  };
  /** Begins anew, unless something else than this has been entered by now. */
  const restart = (sent: Value) =>
    setState((now) => (isSame(now.value, sent) ? { ...now, value: now.first } : now));
  const isTouched = !isSame(value, first);

  const isDropped = useRef(false);
  const kept = isTouched ? (stored ? state : value) : undefined;
  useEffect(() => {
    if (!isDropped.current) keepDraft(key, kept);
  }, [key, kept]);
  const drop = useCallback(() => {
    isDropped.current = true;
    keepDraft(key);
  }, [key]);
  return { key, value, enter, fill, attempt, restart, isTouched, isDropped, drop, others, settle };
}

interface Sent<Value> {
  isSaved: boolean;
  closes: boolean;
  value: Value;
}

/** The state of a form. What the user has entered is kept, and he is asked before "back" throws it away. */
export function useDraft<Value>(start: Value | (() => Value), kept?: Kept): Draft<Value> {
  const { key, value, enter, fill, attempt, restart, isTouched, isDropped, drop, others, settle } = useKept(
    start,
    kept,
  );
  const [tooLong] = useState<TooLong>(() => new Map());
  const leave = useLeave();
  const [hasFailed, setFailed] = useState(false);
  const [resting, send] = useUnderWay<Sent<Value>>(key, (sent) => {
    setFailed(!sent?.isSaved);
    if (!sent?.isSaved) return;
    // What he has begun since is another one.
    if (!sent.closes) return restart(sent.value);
    drop();
    leave();
  });
  // Whoever leaves while it is being saved, or to see whether it has been, finds it again.
  useBackQuestion(isTouched && !resting && !hasFailed, isDropped, drop);

  const [drawing, setDrawing] = useState(0);
  useEffect(() => {
    if (!others) return;
    const takeOthers = () => {
      settle(false);
      setDrawing((now) => now + 1);
    };
    const theirs = Object.values(others).flatMap((text) => wordsOf(text) || []);
    const quoted = theirs.map((text) => `“${beginningOf(text, 60)}”\n`).join('');
    const news = quoted ? `这里已改成：\n${quoted}` : '这里已有新的修改。';
    showAlert('内容已有新的修改', `您填写的内容还没有保存，${news}要用哪一个？`, [
      { text: '我填写的', onPress: () => settle(true) },
      { text: '最新的', onPress: takeOthers },
    ]);
  }, [others, settle]);

  const submit: Draft<Value>['submit'] = async (save, then) => {
    const problem = [...tooLong.values()].find((text) => text !== reading || isReadingFiles());
    const text = problem === reading ? '所选文件还在读取，请稍后提交' : problem;
    if (text) return $ShowToast({ type: 'warning', text });
    const sent = send(async () => {
      const isSaved = await attempt(save);
      if (isSaved && then) {
        // The page may be gone by now.
        if (draftOf(key) === value) keepDraft(key);
        then();
      }
      return { isSaved, closes: !then, value };
    });
    if (sent) closeKeyboard();
    await sent;
  };
  return { value, enter, fill, submit, resting, tooLong, drawing };
}

/** "Back" asks first, whichever it is: that of the page, of the phone or of the browser. */
function useBackQuestion(isOpen: boolean, isDropped: { current: boolean }, drop: () => void) {
  const navigation = useNavigation();
  /** Asked twice, the second answer would close the page below, too. */
  const isAsking = useRef(false);
  const ask = useCallback(
    (goOn: () => void) => {
      if (isAsking.current) return;
      isAsking.current = true;
      const answer = (act?: () => void) => () => {
        isAsking.current = false;
        act?.();
      };
      showAlert('离开页面', '内容还未保存，确定离开吗？', [
        { text: '继续填写', style: 'cancel', onPress: answer() },
        {
          text: '离开',
          style: 'destructive',
          onPress: answer(() => {
            drop();
            goOn();
          }),
        },
      ]);
    },
    [drop],
  );
  usePreventRemove(isOpen, ({ data: { action } }) => {
    const goOn = () => navigation.dispatch(action);
    // The login takes over without a question.
    if (isDropped.current || !sessionKey()) goOn();
    else ask(goOn);
  });
  useFocusEffect(
    useCallback(
      () => (isOpen ? onBack(() => ask(() => navigation.goBack())) : undefined),
      [isOpen, ask, navigation],
    ),
  );
}
