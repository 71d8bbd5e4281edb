const { createHash } = require('node:crypto');
const { readFileSync } = require('node:fs');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
// The browser's SQLite is a WebAssembly module, shipped as a file.
config.resolver.assetExts.push('wasm');

// The cache notices a change of babel.config.js by itself, but none of what that uses.
config.cacheVersion = createHash('sha1')
  .update(readFileSync(`${__dirname}/plugins/iconOutlines.js`))
  .digest('hex');

module.exports = config;
