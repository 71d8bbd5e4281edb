import type { BillPage } from './billPages';
import { formEncode, GlobalApiParams, GlobalApiQueryString } from './endpoints';
import { withHeadStart } from './headStart';
import { post } from './http';

/** Whether the user may see a document. The server answers in the words in which it else tells of an expired session. */
export const mayView = withHeadStart(async (BillPage: BillPage, id: string | number): Promise<boolean> => {
  const question = `comm/bill.ashx?action=isView${GlobalApiQueryString({ BillPage, id })}`;
  const reply = await post(question, formEncode(GlobalApiParams));
  const answer = (reply as { isLogin?: unknown } | null)?.isLogin;
  if (answer === undefined) throw new Error('No answer');
  return String(answer) === 'true';
});
