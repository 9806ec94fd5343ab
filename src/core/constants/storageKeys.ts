/** Keys of the device store. Values are texts; records are kept as JSON. */

// Who is shopping
export const VL_ONLINE_AUTH_TOKEN = 'VL_ONLINE_AUTH_TOKEN';
export const VL_ONLINE_GUEST_TOKEN = 'VL_ONLINE_GUEST_TOKEN';
export const VL_ONLINE_PWA_GUEST_TOKEN = 'VL_ONLINE_PWA_GUEST_TOKEN';
export const VL_ONLINE_USER_TOKEN = 'VL_ONLINE_USER_TOKEN';
export const VL_ONLINE_GUEST_EMAIL = 'VL_ONLINE_GUEST_EMAIL_V2';
export const GUEST_USER_SHIPPING_ADDRESS = 'GUEST_USER_SHIPPING_ADDRESS';
export const CLICK_AND_COLLECT_RECEIVER_INFO_GAVE = 'CLICK_AND_COLLECT_RECEIVER_INFO_GAVE_NEW';
export const USER_PROFILE = 'UserProfile';
export const LAST_APPLE_LOGIN = 'lastAppleLoginDetails';
export const REFERRAL_CODE = 'REFERRAL_CODE_NEW';

// How the shop is set up
export const COUNTRY_CODE = 'countryCode';
export const LANGUAGE = 'LANGUAGE';
export const SCREEN_SETTINGS = 'SCREEN_SETTINGS';
export const REMOTE_CONFIG = 'remoteConfig';
export const IN_STORE_CODE = 'in_store_code';

// Cart and order
export const COUPON_CODE = 'COUPONCODE';
export const IS_COUPON_APPLIED = 'IS_COUPONCODE_APPLY';
export const PURCHASED_CART = 'finalCartItemsForPurchase';

// What was seen and asked before
export const RECENTLY_VIEWED_ITEM_CODES = 'RECENTLY_VIEWED_ITEM_SKUS';
export const RECENT_SEARCHES = 'SEARCH_PRODUCT_LIST';
export const SCANNED_PRODUCTS = 'recentlyScannedProducts9';
export const SCANNED_FOR_WISHLIST = 'recentlyScannedProductsKeyWishlist1';
export const SCANNED_IN_SEARCH = 'searchScreen';
export const REPORTED_AD_CLICKS = 'cads';
export const PDP_VISIT_COUNT = 'totalPDPVisit';
export const PDP_REVIEW_ASKED = 'pdpInAppReviewAsked';
export const HOME_SCREEN_VISIT_COUNT = 'home_visit_count_5';
export const IS_OPEN_EMAIL_MOBILE_POPUP = 'isOpenNetcoreEmailMobilePopup';
export const DELIVERY_REVIEW = 'DELIVERY_REVIEW';
export const APP_VERSION = 'APP_VERSION';

// Links
export const DEEP_LINK_URL_IF_NO_COUNTRY_SELECTED = '@deep_link_url_if_country_not_selected';
export const ATTRIBUTION_VALUE_KEY = 'ADJUST_ATTRIBUTION_VALUE';
