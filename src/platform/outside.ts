/** What acts for whoever asks it. */
const handler = /[\\/]services_app([\\/]|$)|\.ashx/i;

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
 * ERP server, which would take the request for the user's wish, on whatever host: a server has many names.
 */
export function addressFromOutside(address: string, base?: string): string | undefined {
  const url = read(address, base);
  return url &&
    /^https?:$/.test(url.protocol) &&
    host.test(url.hostname) &&
    !handler.test(readAsServer(url.pathname))
    ? url.href
    : undefined;
}

/** Older browsers don't say beforehand whether an address can be read. */
function read(address: string, base?: string): URL | undefined {
  try {
    return new URL(address, base);
  } catch {
    return undefined;
  }
}
