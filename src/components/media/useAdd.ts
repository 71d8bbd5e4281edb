import { use, useEffect, useId, useRef } from 'react';
import { $ShowToast } from '@/services/events';
import { useSteady } from '@/platform/useSteady';
import { FormTexts, reading } from '../ui/textLimits';
import { withPicked, type PickedList } from './picked';

/** Lets the user pick more for a list, and says so when there is no room for all of it. */
export function useAdd<Item>(
  list: readonly Item[],
  set: ((list: Item[]) => void) | undefined,
  kind: PickedList<Item>,
): () => Promise<void> {
  // Picking takes a while: the list is that of the moment in which it is over.
  const take = useSteady((picked: readonly Item[]) => {
    if (!picked.length) return;
    const next = withPicked(list, picked, kind);
    const left = withPicked(list, picked, { ...kind, limit: Infinity }).length - next.length;
    if (left > 0) $ShowToast({ type: 'warning', text: `${kind.heading}，有${left}个没有添加` });
    set?.(next);
  });
  const form = use(FormTexts);
  const id = useId();
  /** Whoever has picked some may pick more while those are being read. */
  const picks = useRef(0);
  // Files that come after their form has closed belong to no other one.
  const isGone = useRef(false);
  useEffect(() => {
    isGone.current = false;
    return () => {
      isGone.current = !!form;
      form?.delete(id);
    };
  }, [form, id]);
  return async () => {
    picks.current++;
    form?.set(id, reading);
    const picked = await kind.pick().finally(() => --picks.current || form?.delete(id));
    if (!isGone.current) take(picked);
  };
}
