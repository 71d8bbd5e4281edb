import { createContext, use, useCallback, useEffect, useState } from 'react';
import { painted } from '@/platform/painted';
import type { Option, OptionSource } from '@/services/options';
import { useRead } from '../../held';
import { useNewest } from '../../useNewest';
import type { Criteria, FilterParams } from '../criteria';

/** The page that a drawer stands in. It is drawn before the user opens it. */
export const DrawerPage = createContext({ opened: Promise.resolve(), close: () => {} });

/** A drawer's form: its page's live criteria, and the options that its fields offer. */
export function openForm(filters: FilterParams, opened: Promise<void>) {
  const requests = new Map<OptionSource, Promise<Option[]>>();
  const visible = opened.then(painted);
  return {
    ...filters,
    /** Asked for once per drawer, and not before it can be seen; again after a failure. */
    options: (source: OptionSource) => {
      const request = requests.get(source) ?? visible.then(() => source());
      requests.set(source, request);
      request.catch(() => requests.delete(source));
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
export const useCriteria = <T>(read: (criteria: Criteria) => T): T => useRead(useDrawerForm().live, read);

const none: Option[] = [];

/** The options of a source, none until they have arrived; and what asks for them again if they couldn't be had. */
export function useOptions(source: OptionSource): [options: Option[], ask: () => void] {
  const form = useDrawerForm();
  const newest = useNewest();
  const [loaded, setLoaded] = useState({ source, options: none });
  const ask = useCallback(() => {
    newest(
      () => form.options(source),
      (options) => setLoaded({ source, options }),
    );
  }, [newest, form, source]);
  useEffect(ask, [ask]);
  return [loaded.source === source ? loaded.options : none, ask];
}
