import { STORE_PERSIST_KEY } from '#/core/config/app';
import type { CartItem, CartOutput } from '#/core/records/cart';
import type { Address } from '#/core/records/address';
import type { UserProfile } from '#/core/records/customer';
import type { AdClick } from '#/core/records/listing';
import type { RemoteConfig } from '#/core/records/remoteConfig';
import type { ClickAndCollectReceiver } from '#/core/records/stores';
import type { RawScreenSettings } from '#/core/settings/types';
import { jsonKey, listKey, textKey } from '#/core/storage';
import type { InstallAttribution } from '#/platform/attribution';

/** Values stored on the device. The names must not change: earlier versions of the app used them. */

// Customer
export const VL_ONLINE_AUTH_TOKEN = textKey('VL_ONLINE_AUTH_TOKEN', 'customer', { secret: true });
/** The guest’s cart, kept after sign-in until it has been merged into the customer’s. */
export const VL_ONLINE_GUEST_TOKEN = textKey('VL_ONLINE_GUEST_TOKEN', 'device', { secret: true });
export const VL_ONLINE_PWA_GUEST_TOKEN = textKey('VL_ONLINE_PWA_GUEST_TOKEN', 'device', {
  secret: true,
});
export const VL_ONLINE_USER_TOKEN = textKey('VL_ONLINE_USER_TOKEN', 'device', { secret: true });
export const VL_ONLINE_GUEST_EMAIL = textKey('VL_ONLINE_GUEST_EMAIL_V2', ['customer', 'country']);
/** On sign-out, only the location remains: see `setLogout`. */
export const GUEST_USER_SHIPPING_ADDRESS = jsonKey<Address>(
  'GUEST_USER_SHIPPING_ADDRESS',
  'country',
);
export const CLICK_AND_COLLECT_RECEIVER_INFO_GAVE = jsonKey<ClickAndCollectReceiver>(
  'CLICK_AND_COLLECT_RECEIVER_INFO_GAVE_NEW',
  ['customer', 'country'],
);
export const USER_PROFILE = jsonKey<UserProfile>('UserProfile', 'customer');
export const LAST_APPLE_LOGIN = jsonKey<{
  identityToken?: string | null;
  authorizationCode?: string | null;
}>('lastAppleLoginDetails', 'customer', { secret: true });
export const REFERRAL_CODE = textKey('REFERRAL_CODE_NEW', 'device');

// Country, language and remote settings
export const COUNTRY_CODE = textKey('countryCode', 'device');
export const LANGUAGE = textKey('LANGUAGE', 'device');
/** The device’s language at the last launch, to detect when the user changes it. */
export const DEVICE_LANGUAGE = textKey('deviceLanguage', 'device');
export const SCREEN_SETTINGS = jsonKey<RawScreenSettings>('SCREEN_SETTINGS', 'device');
export const REMOTE_CONFIG = jsonKey<RemoteConfig>('remoteConfig', 'device', { secret: true });
export const IN_STORE_CODE = textKey('in_store_code', 'device');

// Cart and order
export const COUPON_CODE = textKey('COUPONCODE', 'customer');
export const IS_COUPON_APPLIED = jsonKey<boolean>('IS_COUPONCODE_APPLY', 'customer');
export const PURCHASED_CART = jsonKey<Partial<CartOutput>>('finalCartItemsForPurchase', 'customer');
/** The last confirmed order. Secret, because its token gives access to the order. */
export const PLACED_ORDER = jsonKey<PlacedOrder>('placedOrder', 'customer', { secret: true });
export interface PlacedOrder {
  orderToken: string;
  confirmedAt: number;
}
/** A place-order request whose outcome is unknown. */
export const UNCONFIRMED_ORDER = jsonKey<UnconfirmedOrder>('unconfirmedOrder', 'customer');
export interface UnconfirmedOrder {
  cartId: string;
  items: CartItem[];
  paymentCode: string;
  country: string;
  sentAt: number;
}

/** The last orders placed on this device. They’re kept after sign-out, until their customer returns. */
export const ORDER_PAYMENTS = listKey<OrderPayment>('orderPayments', 'device', { secret: true });
export interface OrderPayment {
  /** Identifies the payment in a browser tab. Unlike the token, it gives no access to the order. */
  id: string;
  orderToken: string;
  paymentCode: string;
  isGiftCard?: boolean;
  /** Missing for guests. */
  customerId?: string;
  country: string;
  cartId?: string | null;
  placedAt: number;
  /** Missing until the result is known. The items of a cancelled order are back in the cart. */
  outcome?: 'paid' | 'cancelled';
}

// History
/** Persisted Redux slices, each serialised separately. */
export const PERSISTED_SLICES = jsonKey<{ persistableData?: string }>(STORE_PERSIST_KEY, 'device');
export const RECENTLY_VIEWED_ITEM_CODES = listKey<string>('RECENTLY_VIEWED_ITEM_SKUS', 'device');
export const RECENT_SEARCHES = listKey<string>('SEARCH_PRODUCT_LIST', 'device');
export const SCANNED_PRODUCTS = listKey<string>('recentlyScannedProducts9', 'device');
export const SCANNED_FOR_WISHLIST = listKey<string>(
  'recentlyScannedProductsKeyWishlist1',
  'device',
);
export const SCANNED_IN_SEARCH = listKey<string>('searchScreen', 'device');
export const REPORTED_AD_CLICKS = listKey<AdClick>('cads', 'device');
export const PDP_VISIT_COUNT = jsonKey<number>('totalPDPVisit', 'device');
export const PDP_REVIEW_ASKED = textKey('pdpInAppReviewAsked', 'device');
export const HOME_SCREEN_VISIT_COUNT = jsonKey<number>('home_visit_count_5', 'device');
export const IS_OPEN_EMAIL_MOBILE_POPUP = jsonKey<boolean>(
  'isOpenNetcoreEmailMobilePopup',
  'device',
);
export const DELIVERY_REVIEW = jsonKey<{ isEnable: boolean; count: number }>(
  'DELIVERY_REVIEW',
  'device',
);
export const APP_VERSION = textKey('APP_VERSION', 'device');

// Links
export const DEEP_LINK_URL_IF_NO_COUNTRY_SELECTED = textKey(
  '@deep_link_url_if_country_not_selected',
  'device',
);
export const HANDLED_LAUNCH_LINK = textKey('launchLinkFollowed', 'device');
export const ATTRIBUTION_VALUE_KEY = jsonKey<InstallAttribution>(
  'ADJUST_ATTRIBUTION_VALUE',
  'device',
);
