/** The tabs that a document's page can have; a type names those that it has. */
export type TabName = '明细' | '单据' | '附件' | '图片' | '进度' | '日志' | '财务' | '动态';
