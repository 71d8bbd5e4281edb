/** A text as the value of an attribute in double quotes. */
export const asAttribute = (text: string) => text.replaceAll('&', '&amp;').replaceAll('"', '&quot;');
