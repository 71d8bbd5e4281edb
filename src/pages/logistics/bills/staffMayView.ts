import { mayView } from '@/services/mayView';
import { store } from '@/services/state';

/** Whoever moves the goods reads every document, whatever the server answers. */
export const staffMayView = async (...question: Parameters<typeof mayView>): Promise<boolean> =>
  (await mayView(...question)) || ['houqin', 'admin'].includes(store.getState().login.role);
