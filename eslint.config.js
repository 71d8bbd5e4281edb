const { readdirSync } = require('fs');
const expo = require('eslint-config-expo/flat');

// Imports run downwards; a folder may use what stands after it in this list.
const floors = ['app', 'pages', 'documents', 'components', 'services', 'platform'];
const zones = floors.flatMap((floor, depth) =>
  floors.slice(0, depth).map((above) => ({ target: `./src/${floor}`, from: `./src/${above}` })),
);

// An area opens the pages of another one by their keys.
const areas = readdirSync(`${__dirname}/src/pages`, { withFileTypes: true }).filter((entry) =>
  entry.isDirectory(),
);
zones.push(
  ...areas.map(({ name }) => ({ target: `./src/pages/${name}`, from: './src/pages', except: [`./${name}`] })),
);

const rawTexts = {
  name: 'react-native',
  importNames: ['Text', 'TextInput', 'Alert', 'Clipboard'],
  message: 'Use components/ui (texts that ignore the system font size) or platform.',
};
const rawPost = {
  name: '@/services/http',
  importNames: ['post'],
  message: 'Read through `ask` and write through `write`, both in services/ask.',
};

/** Their lists of dependencies are checked like an effect's. */
const watchful = '(useHeaderRight)';

module.exports = [
  ...expo,
  { ignores: ['dist/**', '.cache/**', 'android/**', 'ios/**'] },
  {
    rules: {
      'import/no-named-as-default-member': 'off',
      'react-hooks/exhaustive-deps': ['warn', { additionalHooks: watchful }],
    },
  },
  {
    files: ['*.js', 'tests/phones/*.js'],
    languageOptions: { globals: { __dirname: 'readonly', jest: 'readonly' } },
  },
  {
    // Fixtures of the journeys take a function named `use`, and their parameter lists what they need, if anything.
    files: ['tests/**'],
    rules: { 'react-hooks/rules-of-hooks': 'off', 'no-empty-pattern': 'off' },
  },
  {
    files: ['src/**/*.{ts,tsx}'],
    rules: {
      'import/no-restricted-paths': ['error', { zones }],
      'no-restricted-imports': ['error', { paths: [rawTexts, rawPost] }],
    },
  },
  {
    files: ['src/services/**', '**/*.test.*'],
    rules: { 'no-restricted-imports': ['error', { paths: [rawTexts] }] },
  },
  {
    files: ['src/components/ui/**', 'src/platform/**'],
    rules: { 'no-restricted-imports': 'off' },
  },
  {
    files: ['src/**/*.{ts,tsx}'],
    ignores: ['**/*.test.*'],
    rules: { '@typescript-eslint/no-explicit-any': 'error' },
  },
];
