/** Each test runs as on iOS and as on Android. */
const platforms = ['ios', 'android'];

module.exports = {
  projects: platforms.map((platform) => ({
    preset: `jest-expo/${platform}`,
    testPathIgnorePatterns: ['/node_modules/', '<rootDir>/tests/', '<rootDir>/sandbox/'],
    setupFiles: ['<rootDir>/jest.setup.js'],
  })),
};
