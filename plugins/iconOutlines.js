const fs = require('node:fs');
const opentype = require('opentype.js');

const icons = '@expo/vector-icons/build/vendor/react-native-vector-icons';
const families = { ant: 'AntDesign', ion: 'Ionicons', material: 'MaterialCommunityIcons' };
const named = new RegExp(`^(${Object.keys(families).join('|')})/(.*)`);

const opened = {};
function open(family) {
  return (opened[family] ??= {
    codes: require(`${icons}/glyphmaps/${families[family]}.json`),
    font: opentype.parse(
      new Uint8Array(fs.readFileSync(require.resolve(`${icons}/Fonts/${families[family]}.ttf`))).buffer,
    ),
  });
}

/** The glyph's outline in a square of 512; nothing where the family has none of this name. */
function outline(family, name) {
  const { codes, font } = open(family);
  if (!Object.hasOwn(codes, name)) return undefined;
  const size = 512;
  const baseline = size * 0.875;
  return font.charToGlyph(String.fromCodePoint(codes[name])).getPath(0, baseline, size).toPathData(0);
}

/**
 * Puts an icon's outline in the place of its name ("ion/home"), wherever in the sources that stands. So the app carries the
 * icons that it draws, each beside the page that needs it, and neither fonts nor tables of names.
 */
module.exports = ({ types }) => ({
  name: 'icon-outlines',
  visitor: {
    StringLiteral(path) {
      const [, family, name] = named.exec(path.node.value) ?? [];
      const drawn = family && outline(family, name);
      if (drawn) path.replaceWith(types.stringLiteral(drawn));
    },
    TemplateLiteral(path) {
      if (named.test(path.node.quasis[0].value.raw))
        throw path.buildCodeFrameError(
          'The name of an icon must be written out: its outline is looked up in the build.',
        );
    },
  },
});
