import { Platform } from 'react-native';

/** What acts for whoever asks it, or never ends. */
const handler =
  Platform.OS === 'web'
    ? /[\\/]services_app([\\/]|$)|\.ashx/i
    : /[\\/](services_app|crm|channel)([\\/]|$)|\.ashx/i;

/** A browser sends the session along to where it has the app from: a text gets the files there, and nothing else. */
const ownServer = Platform.OS === 'web' ? window.location.origin : undefined;
const files = /^\/(uploadFile_Img|skins|crm-files)\/(?!(.*[\\/])?\.\.([\\/]|$))/i;
const helpFiles = /^\/help\/(?!(.*[\\/])?\.\.([\\/]|$))/i;

/** Browsers take hosts with quotes and semicolons in them, which would end the rule or the attribute that they are put into. */
const host = /^([\w.-]+|\[[\da-f:.]+\])$/i;

/** Servers undo escapes of two kinds, and some of them twice. */
function readAsServer(path: string): string {
  const read = path.replace(/%u00([0-9a-f]{2})|%([0-9a-f]{2})/gi, (_, wide?: string, narrow?: string) =>
    String.fromCharCode(parseInt(wide ?? narrow!, 16)),
  );
  return read === path ? path : readAsServer(read);
}

/**
 * The finished address of what a text or an address names: a picture, a frame, a video, a link. None for a handler of the
 * ERP server, which would take the request for the user's wish, on whatever host: a server has many names. The help's files
 * are for its own articles, and for pages that are loaded without the session.
 */
export function addressFromOutside(address: string, base?: string, fromHelp = true): string | undefined {
  const url = read(address, base);
  if (!url || !/^https?:$/.test(url.protocol) || !host.test(url.hostname)) return undefined;
  const path = readAsServer(url.pathname);
  if (handler.test(path)) return undefined;
  const isFile = files.test(path) || (fromHelp && helpFiles.test(path));
  return url.origin === ownServer && !isFile ? undefined : url.href;
}

/** Older browsers don't say beforehand whether an address can be read. */
function read(address: string, base?: string): URL | undefined {
  try {
    return new URL(address, base);
  } catch {
    return undefined;
  }
}
