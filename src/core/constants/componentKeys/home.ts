// Home Screen
export const PAGE = 'Page';
export const APP_UPDATE_STRIP = 'App Update Strip';
export const TIMER = 'TIMER';
