/** Fields whose values nobody may read: what a session is made of, and what begins one. */
const names =
  'token|passw|pwd|密码|yzm|验证码|secret|session|authorization|app_(?:userid|companyid|groupid|code)';
const secret = new RegExp(`${names}|\\b(?:set-)?cookie\\b`, 'i');

/** In a text: the name, a sign, and the value with or without quotes, which may have backslashes before them. */
const pair = new RegExp(
  `((?:${names})[\\w.%-]{0,40}[\\\\"'\\]]*\\s*[=:：]\\s*)(?:\\\\*"[^"]*"|\\\\*'[^']*'|[^\\s"'&;,<，；]+)`,
  'gi',
);
const cookieLine = /(\bcookie[\\"']*\s*:\s*)[^\r\n<]+/gi;

const hidden = '******';

/** A value as it may be shown: records, lists, JSON and any other text, without the secrets in them. */
export function masked(value: unknown, name = ''): unknown {
  if (secret.test(name)) return value === '' || value === null || value === undefined ? value : hidden;
  if (typeof value === 'string') return maskedText(value);
  if (Array.isArray(value)) return value.map((item) => masked(item));
  if (typeof value !== 'object' || value === null) return value;
  return Object.fromEntries(Object.entries(value).map(([key, field]) => [key, masked(field, key)]));
}

function maskedText(text: string): string {
  if (/^\s*[[{"]/.test(text)) {
    try {
      return JSON.stringify(masked(JSON.parse(text)));
    } catch {
      // Begins like JSON, but isn't.
    }
  }
  return text.replace(cookieLine, `$1${hidden}`).replace(pair, `$1${hidden}`);
}
