const { join } = require('node:path');

const { testTimeout: _, setupFilesAfterEnv: _unit, ...shared } = require('../jest.config.js');

const rootDir = join(__dirname, '..');

const on = (platform) => ({
  ...shared,
  rootDir,
  displayName: platform,
  preset: `jest-expo/${platform}`,
  testMatch: ['<rootDir>/phone/*.test.ts'],
});

module.exports = {
  rootDir,
  projects: [on('ios'), on('android')],
  // A run on a machine that is new to the project compiles the whole app first.
  testTimeout: 300_000,
};
