export { HomeScreen } from './page/HomeScreen';
export { LandingPageScreen } from './page/LandingPageScreen';
