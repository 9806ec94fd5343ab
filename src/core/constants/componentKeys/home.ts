// Home Screen
export const PAGE = 'Page';
export const APP_UPDATE_STRIP = 'App Update Strip';
export const TIMER = 'TIMER';

// Search
export const SEARCH_DATA = 'Search Data';
