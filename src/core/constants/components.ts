/** Component names of the screen settings, under the settings screen that holds them. */

// SPLASH_SCREEN
export const COMPONENT_NAME_COMMON = 'Common';
export const DEEPLINK_CONFIG = 'DEEPLINK_CONFIG';

// Internet Check Screen
export const INTERNET_CHECK_CONTENTS = 'INTERNET_CHECK_CONTENTS';

// Force Update Screen
export const CONTENTS = 'CONTENTS';

// Home Screen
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

// PLP
export const PLP_DATA = 'PLP Data';
export const PLP_HEADER = 'PLP Header';
export const PLP_STICKY_BANNER = 'PLP Sticky Banner';
export const PLP_FILTER_AND_SORT_BAR = 'PLP Filter And Sort Bar';
export const TOP_SLIDING_FILTER = 'Top Sliding Filter';
export const PLP_OFFER_TIMER = 'PLP_OFFER_TIMER';
export const SELECTED_PLP_PRODUCT = 'Selected plp product';
export const LOCATION_SELECTION_STRIP = 'LOCATION_SELECTION_STRIP';

// Search
export const SEARCH_DATA = 'Search Data';

// Wishlist
export const WISHLIST_DATA = 'Wishlist Data';

// PDP
export const GENERAL_PDP_COMPONENT = 'GENERAL_PDP_COMPONENT';
export const COMPONENT_NAME_TOVRA_WIDGET = 'TOVRA_WIDGET';

// My Cart
export const VIEW_OFFER = 'VIEW_OFFER';
export const FREE_GIFT = 'FREE_GIFT';

// Checkout Screen
export const COMPONENT_NAME_CHECKOUT_DELIVERY_COMPONENT = 'Checkout Delivery';
export const ASSEMBLY_CHARGES = 'Assembly charges';

// GIFT_CARD
export const COMPONENT_NAME_GIFT_CARD_PAGE_DATA = 'GIFT_CARD_PAGE_DATA';

// Address Input Screen
export const ADDRESS_INPUT = 'ADDRESS_INPUT';

// Login And Registration
export const COMPONENT_NAME_LOGIN = 'Login';
export const COMPONENT_NAME_REGISTRATION = 'Registration';

// My Account Screen
export const COMPONENT_NAME_NOTIFICATION_SETTINGS_STRIP = 'NOTIFICATION_SETTINGS_STRIP';
export const COMPONENT_NAME_MY_TOVRA = 'MY_TOVRA';
export const RETURN_LIST_COMPONENT = 'RETURN_LIST_COMPONENT';

// Empty Screen
export const COMPONENT_NAME_EMPTY_PAGE_DATA = 'Page Data';

// General Configs: components of no single screen
export const GENERAL_CONFIGS = 'General Configs';
export const CART = 'CART';
export const ENQUIRY_FORM = 'ENQUIRY_FORM';
export const TRACK_ORDER = 'TRACK_ORDER';
export const CHOOSE_LOCATION_BOTTOM_STRIP = 'CHOOSE_LOCATION_BOTTOM_STRIP';

// A link to a page of the web site, opened in the in-app browser
export const GENERAL_WEB_VIEW = 'GENERAL_WEB_VIEW';
