export { getCategoriesPage, getHomePage } from './pages';
export { getScreensAndSettings } from './settings';
