const { join } = require('node:path');

const {
  testTimeout: _,
  setupFilesAfterEnv: _unit,
  workerIdleMemoryLimit,
  ...shared
} = require('../jest.config.js');

const rootDir = join(__dirname, '..');

const createProject = (platform) => ({
  ...shared,
  rootDir,
  displayName: platform,
  preset: `jest-expo/${platform}`,
  testMatch: ['<rootDir>/phone/*.test.ts'],
  setupFilesAfterEnv: ['<rootDir>/phone/nativeProps.ts'],
});

module.exports = {
  rootDir,
  // Each worker loads the whole app.
  maxWorkers: '50%',
  workerIdleMemoryLimit,
  projects: [createProject('ios'), createProject('android')],
  // Without a transform cache, the first run compiles the whole app.
  testTimeout: 300_000,
};
