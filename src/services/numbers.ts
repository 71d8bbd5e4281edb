import { $ShowToast } from './events';
import { textOf } from './format';

/**
 * A number as people type it, as plain decimal text: Chinese keyboards write "１２００" and "3。5", tables "100,000", and
 * some add "元" or "%". An empty text stays one; what is no number gives nothing.
 */
export function readNumber(typed: unknown): string | undefined {
  const text = textOf(typed)
    .normalize('NFKC')
    .replace(/\s/g, '')
    .replace(/。/g, '.')
    .replace(/^[¥$€]/, '')
    .replace(/(元|块|个|pcs|kg|公斤|%)$/i, '');
  if (text === '') return textOf(typed).trim() === '' ? '' : undefined;
  const plain = /^[+-]?\d{1,3}(,\d{3})+(\.\d*)?$/.test(text) ? text.replace(/,/g, '') : text;
  const [, sign, whole, decimals] = /^([+-]?)(\d*)\.?(\d*)$/.exec(plain) ?? [];
  if (!whole && !decimals) return undefined;
  return `${sign === '-' ? '-' : ''}${whole.replace(/^0+(?=\d)/, '') || '0'}${decimals && `.${decimals}`}`;
}

/**
 * The record with these of its fields as plain numbers, each given by its key and its name. The user is told of one that
 * can't be read, and there is no record then: the text stays in its field.
 */
export function withNumbers<Value extends Record<string, unknown>>(
  record: Value,
  names: Readonly<Record<string, string>>,
): Value | undefined {
  const numbers: Record<string, string> = {};
  for (const [key, name] of Object.entries(names)) {
    if (!(key in record)) continue;
    const number = readNumber(record[key]);
    if (number === undefined) {
      $ShowToast({ type: 'warning', text: `${name}“${textOf(record[key])}”不是数字，请修改` });
      return undefined;
    }
    numbers[key] = number;
  }
  return { ...record, ...numbers };
}
