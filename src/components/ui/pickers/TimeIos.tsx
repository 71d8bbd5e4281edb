import type { ComponentProps } from 'react';
import { DateIos } from './DateIos';

/** The sheet in which a day and a time of day are chosen. */
export const TimeIos = (props: Omit<ComponentProps<typeof DateIos>, 'withTime'>) => (
  <DateIos {...props} withTime />
);
