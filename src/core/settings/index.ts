export { filled } from './filled';
export { onThisPlatform } from './overlay';
export {
  getSpecificScreenCollection,
  readSwitches,
  readTexts,
  useSwitches,
  useTexts,
} from './read';
export type { ByCountry, ComponentRecord, ScreenRecord, ScreenSettings } from './types';
export { valueAt } from './valueAt';
