export { getCategoriesPage, getHomePage, getLandingPage } from './pages';
export { getScreensAndSettings } from './settings';
