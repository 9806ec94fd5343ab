const preset = require('jest-expo/jest-preset');

const [first, ...others] = preset.transformIgnorePatterns;
const alsoTransformed = 'immer|@reduxjs|react-redux|@noble|@preeternal|';

// A worker ends up with a gigabyte of memory. On a busy machine, giving that back may take longer than
// Jest waits: "failed to exit gracefully" then says nothing of the tests.
module.exports = {
  preset: 'jest-expo',
  setupFiles: ['<rootDir>/jest.setup.ts'],
  setupFilesAfterEnv: ['<rootDir>/jest.unit.ts'],
  moduleNameMapper: { '^#/(.*)$': '<rootDir>/src/$1' },
  transformIgnorePatterns: [first.replace('(?!', `(?!${alsoTransformed}`), ...others],
  // Everything is compiled anew on a machine that runs these for the first time.
  testTimeout: 30_000,
  testMatch: ['<rootDir>/{src,backend}/**/*.test.{ts,tsx}'],
};
