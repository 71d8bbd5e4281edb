import { ask, upload, write } from '@/services/ask';

const save =
  (path: string) =>
  ({ Form }: { Form: FormData }) =>
    write(path, upload(Form), '提交失败');

/** Reads one back. */
const view =
  (path: string) =>
  ({ BillID }: { BillID: string }) =>
    ask(path, { query: { BillID } });

/** Opinions. */
export const SaveFeedback = save('sys/feedback.ashx?action=Save');
export const ViewFeedback = view('sys/feedback.ashx?action=View');

/** Problem reports. */
export const SaveGug = save('sys/bug.ashx?action=Save');
export const ViewGug = view('sys/bug.ashx?action=View');

/** Complaints about customers and suppliers. */
export const CusSaveGug = save('cus/cus.ashx?action=Save_FeedBack');
export const SupSaveGug = save('sup/sup.ashx?action=Save_FeedBack');
