const importModule = require('expo/internal/async-require-module');

const pause = (milliseconds) => new Promise((resolve) => setTimeout(resolve, milliseconds));
const network = () => new Promise((resolve) => addEventListener('online', resolve, { once: true }));

const request = (address) =>
  new Promise((resolve, reject) => {
    const script = document.createElement('script');
    script.src = address;
    script.onload = resolve;
    script.onerror = () => reject(new Error('加载失败，请检查网络'));
    document.head.append(script);
  });

/**
 * Asks again for what a weak network has lost, and beside a request that gets no answer. That needs another address: a
 * browser would wait for the first answer. A script that arrives twice does nothing the second time.
 */
async function arrive(name, asked = 0, lost = 0) {
  const answer = request(asked ? `${name}?${asked}` : name);
  const outcome = await Promise.race([
    answer.then(
      () => 'there',
      () => 'lost',
    ),
    pause(10_000 * (asked + 1)),
  ]);
  if (outcome === 'there' || (outcome === 'lost' && lost === 3)) return answer;
  if (outcome === 'lost') await (navigator.onLine ? pause(1000) : network());
  const next = arrive(name, asked + 1, outcome === 'lost' ? lost + 1 : lost);
  return Promise.race([next, answer.catch(() => next)]);
}

const arrivals = {};
const arrival = (name) =>
  (arrivals[name] ??= arrive(name).catch((error) => {
    delete arrivals[name];
    throw error;
  }));

/** Stands behind every `import()`: loads the scripts that `layOut.js` has made for it. Phones have everything at hand. */
async function load(id, ...rest) {
  const { names, needs } = globalThis.__scripts ?? {};
  await Promise.all((needs?.[id] ?? []).map((place) => arrival(names[place])));
  return importModule(id, ...rest);
}

module.exports = Object.assign(load, importModule);
