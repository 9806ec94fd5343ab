// Sections, rendered in the order of the settings
export const APP_BANNER = 'APP_BANNER';
export const MY_ORDERS_SECTION = 'MY_ORDERS_SECTION';
export const MY_LINKS = 'MY_LINKS';
export const REACH_TO_US = 'REACH_TO_US';
export const SETTINGS = 'SETTINGS';
export const SIGN_OUT = 'SIGN_OUT';
export const VERSION = 'VERSION';
export const NOTIFICATION_SETTINGS_STRIP = 'NOTIFICATION_SETTINGS_STRIP';

// Texts and config
export const HEADER = 'HEADER';
export const AUTH_BUTTON = 'AUTH_BUTTON';
export const CUSTOMER_INFO = 'CUSTOMER_INFO';
export const MY_ORDERS = 'MY_ORDERS';
export const PROFILE_SCREEN_COMPONENT = 'PROFILE_SCREEN_COMPONENT';
export const COMPONENT_NAME_NOTIFICATION_SETTINGS_STRIP = 'NOTIFICATION_SETTINGS_STRIP';
export const COMPONENT_NAME_MY_TOVRA = 'MY_TOVRA';
export const RETURN_LIST_COMPONENT = 'RETURN_LIST_COMPONENT';

// Login And Registration
export const COMPONENT_NAME_LOGIN = 'Login';
export const COMPONENT_NAME_REGISTRATION = 'Registration';

// Address Input Screen
export const ADDRESS_INPUT = 'ADDRESS_INPUT';
