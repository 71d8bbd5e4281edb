const importModule = require('expo/internal/async-require-module');

/** Stands behind every `import()`: loads the scripts that `layOut.js` has made for it. Phones have everything at hand. */
async function load(id, ...rest) {
  const { names, needs } = globalThis.__scripts ?? {};
  await Promise.all((needs?.[id] ?? []).map((place) => globalThis.__loadBundleAsync(names[place])));
  return importModule(id, ...rest);
}

module.exports = Object.assign(load, importModule);
