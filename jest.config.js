const preset = require('jest-expo/jest-preset');

const [first, ...others] = preset.transformIgnorePatterns;
const esModules = 'immer|@reduxjs|react-redux|@noble|@preeternal|@shopify|';

module.exports = {
  preset: 'jest-expo',
  testEnvironment: '<rootDir>/jest.environment.js',
  setupFiles: ['<rootDir>/jest.setup.ts'],
  setupFilesAfterEnv: ['<rootDir>/jest.unit.ts'],
  moduleNameMapper: { '^#/(.*)$': '<rootDir>/src/$1' },
  transformIgnorePatterns: [first.replace('(?!', `(?!${esModules}`), ...others],
  workerIdleMemoryLimit: '500MB',
  // The first run has no transform cache.
  testTimeout: 30_000,
  testMatch: ['<rootDir>/{src,backend}/**/*.test.{ts,tsx}'],
};
