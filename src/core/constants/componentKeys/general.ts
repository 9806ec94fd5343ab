// SPLASH_SCREEN
export const COMPONENT_NAME_COMMON = 'Common';
export const DEEPLINK_CONFIG = 'DEEPLINK_CONFIG';

// Internet Check Screen
export const INTERNET_CHECK_CONTENTS = 'INTERNET_CHECK_CONTENTS';

// Force Update Screen
export const CONTENTS = 'CONTENTS';

// Empty Screen
export const COMPONENT_NAME_EMPTY_PAGE_DATA = 'Page Data';

// General Configs: components shared by several screens
export const GENERAL_CONFIGS = 'General Configs';
export const CART = 'CART';
export const ENQUIRY_FORM = 'ENQUIRY_FORM';
export const TRACK_ORDER = 'TRACK_ORDER';
export const CHOOSE_LOCATION_BOTTOM_STRIP = 'CHOOSE_LOCATION_BOTTOM_STRIP';

// Link to a website page, opened in the in-app browser
export const GENERAL_WEB_VIEW = 'GENERAL_WEB_VIEW';
