import { useRoute } from '@react-navigation/native';
import type { PageTaking } from '@/services/navigation';
import { applications, type Application } from './samples';

export interface ApplicationParams {
  id?: Application['id'];
  /** "edit": the user is to approve it. */
  type?: 'view' | 'edit';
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
export const applicationOf = (id: unknown): Application =>
  applications.find((application) => String(application.id) === String(id)) ?? applications[0];
