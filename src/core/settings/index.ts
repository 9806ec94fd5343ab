export { fillEmptyWithDefaults } from './fillEmptyWithDefaults';
export { selectForPlatform } from './mergeWithDefaults';
export { getSpecificScreenCollection, readConfig, readTexts, useConfig, useTexts } from './read';
export type { ByCountry, ComponentRecord, ScreenRecord, ScreenSettings } from './types';
export { getByPath } from './getByPath';
