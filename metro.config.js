const { createHash } = require('node:crypto');
const { readdirSync, readFileSync } = require('node:fs');
const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');
const layOut = require('./plugins/scripts/layOut');

const config = getDefaultConfig(__dirname);

const inPages = ['src/components/chart/page', 'src/platform/codeReader/page'];
// The cache notices a change of babel.config.js by itself, but none of what that uses, and no other settings.
const used = [
  ...['plugins/iconOutlines.js', 'plugins/inlinePages.js', 'src/platform/insideOwnPage.ts'],
  ...inPages.flatMap((folder) => readdirSync(`${__dirname}/${folder}`).map((name) => `${folder}/${name}`)),
];
config.cacheVersion = createHash('sha1')
  .update(Buffer.concat(used.map((name) => readFileSync(`${__dirname}/${name}`))))
  .update(JSON.stringify(getConfig(__dirname).exp.extra))
  .digest('hex');

// The reader of codes in browsers.
config.resolver.assetExts.push('wasm');

config.transformer.asyncRequireModulePath = require.resolve('./plugins/scripts/load');
config.serializer.customSerializer = layOut(config.serializer.customSerializer);

module.exports = config;
