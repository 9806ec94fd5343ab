const { join } = require('node:path');

const { testTimeout: _, setupFilesAfterEnv: _unit, ...shared } = require('../jest.config.js');

const rootDir = join(__dirname, '..');

const createProject = (platform) => ({
  ...shared,
  rootDir,
  displayName: platform,
  preset: `jest-expo/${platform}`,
  testMatch: ['<rootDir>/phone/*.test.ts'],
});

module.exports = {
  rootDir,
  projects: [createProject('ios'), createProject('android')],
  // Without a transform cache, the first run compiles the whole app.
  testTimeout: 300_000,
};
