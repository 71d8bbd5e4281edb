import { mayView } from '@/services/mayView';
import { store } from '@/services/state';

/** Whoever moves the goods reads every document, whatever the server answers. */
export const staffMayView: typeof mayView = async (BillPage, id) =>
  (await mayView(BillPage, id)) || ['houqin', 'admin'].includes(store.getState().login.role);
