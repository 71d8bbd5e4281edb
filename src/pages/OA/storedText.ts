/**
 * Texts of reports and notices are kept as JSON, those of former days as they are. A number that somebody wrote stays as
 * written.
 */
export function tryParseJSON(stored: unknown): string {
  if (typeof stored === 'number') return String(stored);
  if (typeof stored !== 'string') return '';
  const text = stored.trim();
  try {
    const value: unknown = JSON.parse(text);
    return typeof value === 'string' ? value : text;
  } catch {
    return text;
  }
}

const signs: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '\n': '<br>' };

/** A text with tags is HTML already; a plain one keeps its lines and signs. */
export const asHtml = (text: string, otherwise = ''): string =>
  /<\/?[a-z][^<>]*>/i.test(text)
    ? text
    : `<p>${(text || otherwise).replace(/[&<>\n]/g, (sign) => signs[sign])}</p>`;
