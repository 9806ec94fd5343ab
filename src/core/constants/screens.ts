/** Names of routes, of screens in the screen settings and in analytics. Services rely on them. */

// Start
export const SCREEN_NAME_SPLASH = 'SPLASH_SCREEN';
export const SCREEN_CHOOSE_COUNTRY = 'ChooseCountry';
export const SCREEN_NAME_INTERNET_CHECK = 'Internet Check Screen';
export const FORCE_UPDATE_SCREEN = 'Force Update Screen';
export const SCREEN_NAME_EMPTY_SCREEN = 'Empty Screen';

// Bottom tabs
export const SCREEN_NAME_HOME = 'Home Screen';
export const SCREEN_NAME_CATEGORY = 'Category Screen';
export const SCREEN_NAME_MY_CART = 'My Cart';
export const SCREEN_NAME_WISHLIST = 'Wishlist';
export const SCREEN_NAME_MY_ACCOUNT = 'My Account Screen';
export const SCREEN_NAME_IDEAS = 'Ideas Screen';
export const SCREEN_NAME_CALLUS = 'CallUs';

// Browsing
export const SCREEN_NAME_LANDING_PAGE = 'LandingPage';
export const REELS_SCREEN = 'REELS_SCREEN';
export const SCREEN_NAME_PLP = 'PLP';
export const SCREEN_NAME_SEARCH = 'Search';
export const SCREEN_NAME_SEARCH_PRODUCT = 'SearchProduct';
export const SCREEN_NAME_PDP = 'PDP';
export const SCREEN_NAME_STORE_INVENTORY = 'STORE_INVENTORY';
export const AVAILABLE_LAYOUTS_SCREEN = 'AVAILABLE_LAYOUTS_SCREEN';

// Cart and checkout
export const COMBO_SCREEN = 'COMBO_SCREEN';
export const BOGO_SCREEN = 'BOGO_SCREEN';
export const SCREEN_NAME_CHECKOUT = 'Checkout Screen';
export const SCREEN_NAME_CLICK_AND_COLLECT = 'Click And Collect';
export const SCREEN_NAME_GIFT_CARD = 'GIFT_CARD';
export const SCREEN_NAME_PAYMENT = 'Payment';
export const SCREEN_NAME_PAYMENT_PROCESSING = 'Payment Processing Screen';
export const SCREEN_NAME_ORDER_CONFIRMATION = 'Order Confirmation';

// Account
export const SCREEN_NAME_LOGIN_AND_REGISTRATION = 'Login And Registration';
export const SCREEN_NAME_EDIT_PROFILE = 'SCREEN_NAME_EDIT_PROFILE';
export const SCREEN_NAME_CHANGE_PASSWORD = 'CHANGE_PASSWORD';
export const SCREEN_NAME_RESET_PASSWORD = 'RESET_PASSWORD';
export const SCREEN_NAME_PRIVACY_SECURITY = 'PRIVACY_SECURITY';
export const SCREEN_NAME_COUPONS_AND_VOUCHERS = 'SCREEN_NAME_COUPON_AND_VOUCHERS_MOBILE_APP';
export const SCREEN_NAME_WALLET_DETAILS = 'SCREEN_NAME_WALLET_MOBILE_APP';
export const TOVRA_SCREEN = 'tovra';

// Addresses
export const ADDRESS_LISTING_SCREEN = 'AddressListing';
export const ADDRSEE_INPUT_SCREEN = 'AddressInput';
export const SCREEN_NAME_ADDRESS_INPUT = 'Address Input Screen';

// Orders
export const MY_ORDERS_SCREEN = 'MyOrders';
export const MY_ORDER_DETAILS_SCREEN = 'MyOrderDetails';
export const SCREEN_NAME_TRACK_ORDER = 'SCREEN_NAME_TRACK_ORDER';
export const CANCEL_ITEM_SCREEN = 'ITEM CANCELLATION';
export const SCREEN_NAME_RETURNS = 'SCREEN_NAME_RETURNS';
export const SCREEN_NAME_RETURN_REQUEST = 'SCREEN_NAME_RETURN_REQUEST';
export const RETURN_ITEM_DETAILS = 'RETURN_ITEM_DETAILS';
