import { useEffect, useRef, type RefObject } from 'react';
import type { ViewInstance } from 'react-native';

const steps: Record<string, number> = { ArrowDown: 1, ArrowUp: -1 };

/** The arrow keys move through the options of the view that gets this ref, and begin at the chosen one. */
export function useListKeys(): RefObject<ViewInstance | null> {
  const view = useRef<ViewInstance>(null);
  useEffect(() => {
    const list = view.current as unknown as HTMLElement;
    const options = () => [...list.querySelectorAll<HTMLElement>('[role=radio]')];
    const move = (event: KeyboardEvent) => {
      const step = steps[event.key];
      if (!step) return;
      event.preventDefault();
      const all = options();
      all[all.indexOf(document.activeElement as HTMLElement) + step]?.focus();
    };
    list.addEventListener('keydown', move);
    // The sheet around the list takes the focus first.
    const start = setTimeout(() =>
      (list.querySelector<HTMLElement>('[aria-checked=true]') ?? options()[0])?.focus(),
    );
    return () => {
      clearTimeout(start);
      list.removeEventListener('keydown', move);
    };
  }, []);
  return view;
}
