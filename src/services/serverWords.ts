import { exceptionText } from './http';

/** A web server may show its errors and its pauses as if all were well. */
export const isPage = (text: string) => /^\s*<(!doctype|html)/i.test(text);

/** Editors write paragraphs and lists, but neither a title nor a form. */
const isWritten = (text: string) => /<(p|div|li)\b/i.test(text) && !/<title>\s*[^<\s]|<form\b/i.test(text);

/** A text may be a page itself. One that stands for it is short, and says what has happened. */
const troubles = /异常|错误|繁忙|维护|稍后|登录|error|exception|bad gateway|unavailable|not found|time-?out/i;
export function isPageOfTrouble(text: string): boolean {
  if (!isPage(text) || isWritten(text)) return false;
  const title = /<title>([^<]*)/i.exec(text)?.[1] ?? '';
  const words = text.replace(/<(style|script)[\s\S]*?<\/\1>|<[^<>]*>|\s+/gi, ' ').trim();
  return (
    troubles.test(title) || exceptionText(text) !== undefined || (words.length < 200 && troubles.test(words))
  );
}

/** No list knows every refusal: what else the server says, `write` shows to the user. Steps in logistics have the list alone. */
const refusals = [
  /失败|禁止|无法|无效|非法|有误|错误|重复|繁忙|[再重]试|^(error|fail(ed)?)(?![.\w])/i,
  /无权|(没有|无)[^，。；]{0,12}权限|非本人/,
  /不[能可足够得支]|不允许|不正确|不存在|已存在|只[能支]|仅[限支]|(找不|未找)到/,
  /未(保存|提交|删除|上传|修改)|(未|不|没有).{0,2}成功/,
  /(系统|网络|服务器?)异常|(操作|连接|请求|登录)超时/,
  // "已分配，库存已锁定" is none.
  /^[^，,]*(被锁|已被|已锁定)|^[^已完]*(已经?)?锁定/,
  /请(先|重新|输入|选择|填写)/,
];
const successes = [
  /^[^未不没无，,]*成功(?![的后]|[：: ]*0\b)|[，,]成功[：: ]*[1-9]/,
  /^已.{2,3}[，,]请(勿重复操作|填写|重新提交)/,
  // Something to do next, unless that takes back what has been done.
  /^[^未不没，,]*(已(保存|提交|发送|上传)|完[成毕]|通过)[，,]请(输入|选择|填写|先(?![反弃撤删取]))/,
  // An upload may be answered by the path of its file, whatever that is called.
  /^[\w.:~-]*[\\/][^，。：]+\.[a-z]\w*$/i,
];

/** Whether it tells no more than the page does: a mere success, the name of a file, a key. */
export const isPlain = (text: string) =>
  /^[^，,\d未不没部]{0,8}(成功|完[成毕])[。.！!]*$|^已(保存|提交|发送|上传|修改|删除)[。.！!]*$/.test(text) ||
  /^[^，。：,@]+\.[a-z]\w*$/i.test(text) ||
  !/[\u4e00-\u9fff]|[a-z] [a-z]/i.test(text);

/**
 * Most handlers refuse with an exception, some in the message of an ordinary reply. All else is a success, nothing at all
 * included.
 */
export function refusalIn(reply: unknown): string | undefined {
  const message = messageOf(reply);
  const isIn = (words: RegExp) => words.test(message);
  return refusals.some(isIn) && !successes.some(isIn) ? message : undefined;
}

export function messageOf(reply: unknown): string {
  const [first] = [reply].flat();
  const message = typeof first === 'string' ? first : (first as { Msg?: unknown } | null | undefined)?.Msg;
  return typeof message === 'string' ? message.trim() : '';
}

/** Where a list that the user may save isn't there yet. */
export const nothingSaved =
  /未保存|请先(保存|设置|配置)|(配置|设置|记录|数据)不存在|(未找|找不)到.{0,4}(配置|设置|记录|数据)/;
