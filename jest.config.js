const preset = require('jest-expo/jest-preset');

const [first, ...others] = preset.transformIgnorePatterns;
const esModules = 'immer|@reduxjs|react-redux|@noble|@preeternal|';

// The warning that a worker "failed to exit gracefully" is harmless: on a busy machine, freeing its
// memory can exceed Jest’s time limit.
module.exports = {
  preset: 'jest-expo',
  setupFiles: ['<rootDir>/jest.setup.ts'],
  setupFilesAfterEnv: ['<rootDir>/jest.unit.ts'],
  moduleNameMapper: { '^#/(.*)$': '<rootDir>/src/$1' },
  transformIgnorePatterns: [first.replace('(?!', `(?!${esModules}`), ...others],
  // The first run has no transform cache.
  testTimeout: 30_000,
  testMatch: ['<rootDir>/{src,backend}/**/*.test.{ts,tsx}'],
};
