/** Each test runs as on iOS and as on Android. */
const platforms = ['ios', 'android'];
/** Packages that React Native gets as modern modules, which the tests need translated. */
const modern = [
  'character-entities',
  'excel-builder-vanilla',
  'immer',
  'mime',
  'react-redux',
  'stringify-entities',
];

module.exports = {
  maxWorkers: '25%',
  // The whole check runs beside the builds: a test may wait for the processor.
  testTimeout: 60_000,
  projects: platforms.map((platform) => ({
    preset: `jest-expo/${platform}`,
    transformIgnorePatterns: require(`jest-expo/${platform}/jest-preset`).transformIgnorePatterns.map(
      (pattern) => pattern.replace('(?!(', `(?!(${modern.join('|')}|`),
    ),
    testPathIgnorePatterns: ['/node_modules/', '<rootDir>/tests/', '<rootDir>/sandbox/'],
    setupFiles: ['<rootDir>/jest.setup.js'],
  })),
};
