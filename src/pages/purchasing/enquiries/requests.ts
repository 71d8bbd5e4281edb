/** Serves what customers ask for, and what buyers answer. An action follows. */
export const handler = 'innerEnquiry/caigoubj.ashx?action=';

export const newestFirst = (pageindex: number) => ({
  pageindex,
  pagesize: 20,
  sort: 'CreateTime',
  order: 'desc',
});
