import { formEncode, GlobalApiParams, GlobalApiQueryString } from '@/services/endpoints';
import { post } from '@/services/http';
import { sendForm } from '@/services/sendForm';

const save =
  (path: string) =>
  ({ Form }: { Form: FormData }) =>
    sendForm(path, Form);

const view =
  (path: string) =>
  ({ BillID }: { BillID: string }) =>
    post(path + GlobalApiQueryString({ BillID }), formEncode(GlobalApiParams));

/** Opinions. */
export const SaveFeedback = save('sys/feedback.ashx?action=Save');
export const ViewFeedback = view('sys/feedback.ashx?action=View');

/** Problem reports. */
export const SaveGug = save('sys/bug.ashx?action=Save');
export const ViewGug = view('sys/bug.ashx?action=View');

/** Complaints about customers and suppliers. */
export const CusSaveGug = save('cus/cus.ashx?action=Save_FeedBack');
export const SupSaveGug = save('sup/sup.ashx?action=Save_FeedBack');
