import { createContext, use, useEffect } from 'react';
import { hold, useRead } from '@/platform/held';
import { painted } from '@/platform/painted';
import type { Option, OptionSource } from '@/services/options';
import type { Criteria, FilterParams } from '../criteria';

/** The page that a drawer stands in. It is drawn before the user opens it. */
export const DrawerPage = createContext({ opened: Promise.resolve(), close: () => {} });

/** A drawer's form: its page's live criteria, and the options that its fields offer. */
export function openForm(filters: FilterParams, opened: Promise<void>) {
  const requests = new Map<OptionSource, Promise<Option[]>>();
  const arrived = hold<ReadonlyMap<OptionSource, Option[]>>(new Map());
  const visible = opened.then(painted);
  return {
    ...filters,
    arrived,
    /** Asks for options once per drawer, and not before it can be seen; again after a failure. */
    ask: (source: OptionSource) => {
      const before = requests.get(source);
      if (before) return before;
      const request = visible.then(() => source());
      requests.set(source, request);
      request.then(
        (options) => arrived.set(new Map(arrived.value).set(source, options)),
        () => requests.delete(source),
      );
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

/** The options of a source as soon as they are there: they are asked for before the user opens the field. */
export function useOptions(source: OptionSource): Option[] | undefined {
  const { ask, arrived } = useDrawerForm();
  useEffect(() => void ask(source).catch(() => undefined), [ask, source]);
  return useRead(arrived, (all) => all.get(source));
}
