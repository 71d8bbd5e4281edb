/**
 * Holds the prompt and the empty-text refusal that the forms share.
 */
export const describeProblem =
  '请尽可能详细地输入您遇到的问题，包括时间、问题发生的页面、进行什么样的操作、出现的具体问题和细节，以便我们更快地处理您的问题（至少5个字）';

export const needsText = (text: string) => (text ? undefined : '内容不能为空！');
