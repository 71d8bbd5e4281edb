import { ask, askRecord, formOf, write } from '@/services/ask';

export const notices = 'oa/Notice.ashx?action=';

export const GetOaNoticeList = (pageindex: number) =>
  ask(`${notices}List`, { query: { pageindex }, body: formOf() });
export const ViewOaNotice = (BillID: string) => askRecord(`${notices}View`, { body: formOf({ BillID }) });
/** Without an id it is a new one. */
export const SaveOaNotice = (notice: Record<string, string>) =>
  write(`${notices}Save`, { body: formOf(notice), creates: !notice.BillID }, '提交失败，请重试');
export const DeleteOaNotice = (BillID: string) =>
  write(`${notices}Delete`, { body: formOf({ BillID }) }, '删除失败');
