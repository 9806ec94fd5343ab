const preset = require('jest-expo/jest-preset');

const [first, ...others] = preset.transformIgnorePatterns;
const alsoTransformed = 'immer|@reduxjs|react-redux|@noble|@preeternal|';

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
