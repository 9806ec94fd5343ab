export { getScreensAndSettings } from './settings';
