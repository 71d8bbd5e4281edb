import { useRoute } from '@react-navigation/native';
import { draftKey } from '@/services/drafts';
import { forUser } from '@/services/session';
import { begun, settled } from '@/services/underWay';
import { useRecord } from '../record/useRecord';
import { once } from '../useLoader';

/** The record that a form changes, 'new' for none. While the form is still being saved, the server may hold what was before. */
export function useStoredRecord<Id extends string | number | undefined, Content>(
  id: Id,
  load: (id: NonNullable<Id>) => Promise<Content>,
) {
  const route = useRoute();
  const read = async (wanted: NonNullable<Id>) => {
    const form = draftKey(route);
    // Else the request leaves at once, and as quietly as it is asked for.
    if (wanted !== 'new' && begun(form)) await forUser(() => settled(form));
    return load(wanted);
  };
  return useRecord(id, read, once);
}
