const fs = require('node:fs');
const path = require('node:path');
const { buildSync } = require('esbuild');

/** Web views on phones are older than their system's browser. */
const target = 'chrome70';

const bundle = (file) =>
  buildSync({
    entryPoints: [file],
    bundle: true,
    minify: true,
    write: false,
    format: 'iife',
    target,
    mainFields: ['module', 'main'],
    legalComments: 'none',
    loader: { '.wasm': 'binary' },
    // On phones the page has no origin, so that reading its storage fails. The charts (@antv/f2 3.8.13) only look
    // whether there is any.
    define: { 'window.sessionStorage': 'window' },
  }).outputFiles[0].text.replace(/<\/(script)/gi, '<\\/$1');

/** The page as one text, with its scripts in it: it needs no other file, and no network. */
const inlined = (file) =>
  fs
    .readFileSync(file, 'utf8')
    .replace(
      /<script src="(.+?)"><\/script>/g,
      (_, source) => `<script>${bundle(path.join(path.dirname(file), source))}</script>`,
    );

/** Gives `import page from './page.html'` the text of that page. */
module.exports = ({ types }) => ({
  name: 'inline-pages',
  visitor: {
    ImportDeclaration(declaration, { filename }) {
      const { source, specifiers } = declaration.node;
      if (!source.value.endsWith('.html')) return;
      const text = types.stringLiteral(inlined(path.resolve(path.dirname(filename), source.value)));
      declaration.replaceWith(
        types.variableDeclaration('const', [types.variableDeclarator(specifiers[0].local, text)]),
      );
    },
  },
});

module.exports.inlined = inlined;
