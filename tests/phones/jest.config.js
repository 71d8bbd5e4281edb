const path = require('node:path');
const unit = require('../../jest.config');

const root = path.join(__dirname, '../..');

/** Opens the app under the presets of both systems, against a sandbox of its own. */
module.exports = {
  ...unit,
  maxWorkers: 2,
  // What the app still waits for keeps nobody up.
  forceExit: true,
  rootDir: root,
  projects: unit.projects.map((project) => ({
    ...project,
    rootDir: root,
    roots: ['<rootDir>/tests/phones'],
    testPathIgnorePatterns: ['/node_modules/'],
    resolver: 'react-native-reanimated/jest/resolver',
    // Whole packages are loaded here that unit tests never meet, many of them modern modules.
    transformIgnorePatterns: ['/node_modules/(@babel|jest|@jest)/'],
    setupFiles: [...project.setupFiles, '<rootDir>/tests/phones/standIns.js'],
    globalSetup: '<rootDir>/tests/phones/startSandbox.js',
    globalTeardown: '<rootDir>/tests/phones/stopSandbox.js',
  })),
};
