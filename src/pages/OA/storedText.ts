/** Texts of reports are kept as JSON, those of former days as they are. A number that somebody wrote stays as written. */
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

/** HTML closes its tags, but for a few that stand alone. "<STM32>" and "<P/N: SS34>" are parts in a plain text. */
export const isHtml = (text: string): boolean =>
  /<(\/[a-z][a-z\d:]*\s*|(br|hr|img|li|p)(\s*\/?|\s+[a-z-]+\s*=[^<>]*))>/i.test(text);

/** A plain text keeps its lines and signs. */
export const asHtml = (text: string): string =>
  isHtml(text) ? text : `<p>${text.replace(/[&<>\n]/g, (sign) => signs[sign])}</p>`;
