import DOMPurify from 'dompurify';
import { isForeign } from './ForeignPicture';
import { addressFromOutside } from './outside';

/** A picture enclosed with a mail, which no browser looks for. */
const held = 'cid:held/';

/**
 * The editor cleans each text that it is given or that is pasted, and then draws its pictures as pages do, with the
 * session. So it gets the server's own files only; the others stay in the text unseen.
 */
DOMPurify.addHook('uponSanitizeAttribute', (element, attribute) => {
  const { attrName, attrValue } = attribute;
  if (element.nodeName !== 'IMG' || attrName !== 'src' || /^(cid|data):/i.test(attrValue)) return;
  const address = addressFromOutside(attrValue, window.location.href);
  if (!address || isForeign(address)) attribute.attrValue = held + attrValue;
});

/** An edited text with the pictures that it came with. */
export const withPictures = (html: string) => html.replaceAll(`src="${held}`, 'src="');
