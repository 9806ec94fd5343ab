// Home Screen
export const PAGE = 'Page';
export const APP_UPDATE_STRIP = 'App Update Strip';
export const TIMER = 'TIMER';
export const COMPONENT_NAME_BOTTOM_NAVIGATION = 'Bottom Navigation Footer';
export const COMPONENT_NAME_REVIEW_QUICKPOPUP = 'REVIEW_QUICKPOPUP';
export const COMPONENT_SIGN_IN_STRIP = 'SIGN_IN_STRIP';
export const COMPONENT_UPDATE_MOBILE_NUMBER_COMPONENT = 'UPDATE_MOBILE_NUMBER_COMPONENT';
export const COMPONENT_NAME_EMAIL_MOBILE_NUMBER_POPUP = 'NETCORE_EMAIL_MOBILE_NUMBER_POPUP';

// Category Screen
export const CATEGORY_CONTENT = 'CATEGORY_CONTENT';
export const COMPONENTS = { TOP_SELLING_BRANDS: 'TOP_SELLING_BRANDS' };

// Ideas Screen
export const MAIN = 'MAIN';
export const REEL = 'REEL';
