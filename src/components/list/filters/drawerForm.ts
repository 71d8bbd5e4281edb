import { createContext, use, useEffect, useState, useSyncExternalStore } from 'react';
import type { Option, OptionSource } from '@/services/options';
import { startOver, type Criteria, type CriteriaStore } from '../criteria';

/** The live criteria of an open drawer. Whatever shows one of them is drawn again when it changes, and nothing else. */
export function openForm(store: Pick<CriteriaStore, 'getSearchCriteria' | 'setInfo' | 'restartInfo'>) {
  const criteria = store.getSearchCriteria();
  const listeners = new Set<() => void>();
  const requests = new Map<OptionSource, Promise<Option[]>>();
  const painted = new Promise<void>((resolve) => requestAnimationFrame(() => setTimeout(resolve)));

  const changed = () => listeners.forEach((listener) => listener());

  return {
    criteria,
    setInfo: (edit: Criteria) => {
      store.setInfo(edit);
      changed();
    },
    reset: () => {
      startOver(store);
      changed();
    },
    subscribe: (listener: () => void) => {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    /** Asked for once per drawer, and not before it can be seen. */
    options: (source: OptionSource) => {
      const request = requests.get(source) ?? painted.then(source);
      requests.set(source, request);
      return request;
    },
  };
}

export type DrawerForm = ReturnType<typeof openForm>;

export const DrawerFormContext = createContext<DrawerForm | null>(null);

export function useDrawerForm(): DrawerForm {
  const form = use(DrawerFormContext);
  if (!form) throw new Error('No filter drawer around this field.');
  return form;
}

/** Reads something from the live criteria: a criterion, or what follows from it. */
export function useCriteria<T>(read: (criteria: Criteria) => T): T {
  const { criteria, subscribe } = useDrawerForm();
  return useSyncExternalStore(subscribe, () => read(criteria));
}

const none: Option[] = [];

/** The options of a source; none until they have arrived, nor when they can't be had. */
export function useOptions(source: OptionSource): Option[] {
  const form = useDrawerForm();
  const [loaded, setLoaded] = useState({ source, options: none });
  useEffect(() => {
    let wanted = true;
    form.options(source).then(
      (options) => wanted && setLoaded({ source, options }),
      () => undefined,
    );
    return () => {
      wanted = false;
    };
  }, [form, source]);
  return loaded.source === source ? loaded.options : none;
}
