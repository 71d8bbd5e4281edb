const scriptsOf = (page: Document) =>
  [...page.querySelectorAll('script[src]')].map((script) => script.getAttribute('src'));

/** Whether the page's server has another build by now than the one that runs here: their scripts have other names. */
export async function isNewBuildServed(): Promise<boolean> {
  const end = new AbortController();
  const timer = setTimeout(() => end.abort(), 30_000);
  const reply = await fetch('/', { cache: 'no-store', signal: end.signal });
  const served = new DOMParser().parseFromString(await reply.text(), 'text/html');
  clearTimeout(timer);
  const running = scriptsOf(document);
  return reply.ok && scriptsOf(served).some((script) => !running.includes(script));
}
