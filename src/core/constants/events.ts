/** Names of analytics events. */

// App
export const EVENT_NAME_SCREEN_VIEW = 'Screen_View';
export const EVENT_NAME_SCREEN_VIEW_COMPLETE = 'Screen_View_Complete';
export const EVENT_NAME_SCREEN_VIEW_ERROR = 'Screen_View_Error';
export const EVENT_NAME_APP_LAUNCH = 'App Launch';
export const EVENT_NAME_APP_UPDATED = 'App updated';
export const EVENT_NAME_CUSTOM_CLICK = 'custom_click';
export const EVENT_NAME_LOG_CAMPAIGN = 'campaign';
export const EVENT_NAME_DEFFFERED_DEEPLINK = 'deffered_deeplink';
export const EVENT_NAME_USER_OPT_IN_TRACKING = 'AppTracking_OptIn';
export const EVENT_NAME_USER_OPT_OUT_TRACKING = 'AppTracking_OptOut';

// Browsing
export const EVENT_NAME_CATEGORY_VIEWED = 'category viewed';
export const EVENT_NAME_LOG_SEARCH = 'search';
export const EVENT_NAME_LOG_SEARCH_RESULTS = 'search_results';
export const EVENT_NAME_SCAN_PRODUCTS = 'scan_products';
export const EVENT_NAME_VIEW_PRODUCT_ITEM = 'Product_View_Item';
export const EVENT_NAME_PDP_SHARE = 'Pdp_Share';
export const EVENT_NAME_PDP_EMPTY_SCREEN = 'product_not_found';
export const EVENT_NAME_ADD_TO_WISHLIST = 'Add_To_Wishlist';
export const EVENT_NAME_ADD_REMOVE_FROM_WISHLIST = 'Remove_From_Wishlist';

// Cart
export const EVENT_NAME_ADD_TO_CART = 'Add_To_Cart';
export const EVENT_NAME_ADD_TO_CART_ERROR = 'Add_To_Cart_Error';
export const EVENT_NAME_PREMOVE_FROM_CART = 'Remove_From_Cart';
export const EVENT_NAME_VIEW_CART = 'View_Cart';
export const EVENT_NAME_COUPON_APPLY_SUCCESS = 'coupon_success';
export const EVENT_NAME_COUPON_APPLY_FAILURE = 'coupon_failure';

// Checkout
export const EVENT_NAME_BEGIN_CHECKOUT = 'Checkout';
export const EVENT_NAME_ADD_SHIPPING_INFO = 'Add_shipping_information';
export const EVENT_NAME_ADD_PAYMENT_INFO = 'Add_Payment_Info';
export const EVENT_NAME_CHECKOUT_OPTION_SELECTED = 'set_checkout_option';
export const EVENT_NAME_PLACE_ORDER = 'Place Order';
export const EVENT_NAME_CHECKOUT_FAILED = 'Checkout Failed';
export const EVENT_NAME_CHECKOUT_PAYMENT_FAILURE = 'Checkout_Payment_Failure';
export const EVENT_NAME_PAYMENT_FAILED = 'Payment_Failed';
export const EVENT_NAME_PAYMENT_USER_ABORTED = 'Payment_User_Aborted';
export const EVENT_NAME_PURCHASE = 'Purchase';

// Account and feedback
export const EVENT_NAME_LOGIN = 'Login';
export const EVENT_NAME_SIGNUP = 'Signup';
export const EVENT_NAME_SIGNUP_FAILED = 'Signup_Failed';
export const EVENT_NAME_SIGN_OUT = 'signout';
export const EVENT_NAME_IN_APP_REVIEW = 'in_app_review';
export const EVENT_NAME_REVIEW_SUBMIT = 'reviewSubmit';
export const EVENT_NAME_GENERATE_LEAD = 'generate_lead';
