import { useRoute } from '@react-navigation/native';
import type { PageTaking } from '@/services/navigation';
import { applications, type ApplicationRecord } from './samples';

export interface ApplicationListParams {
  /** "edit": the user is to decide on what waits. */
  type?: 'view' | 'edit';
  /** The tab to open on, counted from 0. */
  offset?: number;
}

export interface ApplicationParams extends Pick<ApplicationListParams, 'type'> {
  id?: ApplicationRecord['id'];
}

/** What staff apply for. */
interface ApplicationKind {
  word: string;
  list: string;
  detail: PageTaking<ApplicationParams>;
  form: PageTaking<undefined>;
}

const kinds: readonly ApplicationKind[] = [
  { word: '外出', list: 'OutwardApplication', detail: 'ApplicationDetail', form: 'ApplicationAdd' },
  {
    word: '请假',
    list: 'LeaveApplication',
    detail: 'LeaveApplicationDetail',
    form: 'LeaveApplicationAdd',
  },
  {
    word: '加班',
    list: 'JiaBanApplication',
    detail: 'JiaBanApplicationDetail',
    form: 'JiaBanApplicationAdd',
  },
  {
    word: '出差',
    list: 'ChuChaiApplication',
    detail: 'ChuChaiApplicationDetail',
    form: 'ChuChaiApplicationAdd',
  },
];

/** The kind that the page is about. */
export function useKind(): ApplicationKind {
  const { name } = useRoute();
  return kinds.find(({ list, detail, form }) => [list, detail, form].includes(name)) ?? kinds[0];
}

/** An address gives the id as text. */
export const applicationOf = (id: unknown): ApplicationRecord =>
  applications.find((application) => String(application.id) === String(id)) ?? applications[0];
