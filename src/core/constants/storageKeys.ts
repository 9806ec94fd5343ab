import { STORE_PERSIST_KEY } from '#/core/config/app';
import type { CartOutput } from '#/core/records/cart';
import type { Address } from '#/core/records/address';
import type { UserProfile } from '#/core/records/customer';
import type { AdClick } from '#/core/records/listing';
import type { RemoteConfig } from '#/core/records/remoteConfig';
import type { ClickAndCollectReceiver } from '#/core/records/stores';
import type { RawScreenSettings } from '#/core/settings/types';
import { jsonKey, listKey, textKey } from '#/core/storage';
import type { InstallAttribution } from '#/platform/attribution';

/** What the device keeps. The names stay: earlier apps left their values under them. */

// Who is shopping
export const VL_ONLINE_AUTH_TOKEN = textKey('VL_ONLINE_AUTH_TOKEN', 'customer', { secret: true });
/** A guest's cart, and after signing in the one that is still to join the customer's. */
export const VL_ONLINE_GUEST_TOKEN = textKey('VL_ONLINE_GUEST_TOKEN', 'device', { secret: true });
export const VL_ONLINE_PWA_GUEST_TOKEN = textKey('VL_ONLINE_PWA_GUEST_TOKEN', 'device', {
  secret: true,
});
export const VL_ONLINE_USER_TOKEN = textKey('VL_ONLINE_USER_TOKEN', 'device', { secret: true });
export const VL_ONLINE_GUEST_EMAIL = textKey('VL_ONLINE_GUEST_EMAIL_V2', ['customer', 'country']);
/** Who lives there goes with the customer; the place stays. */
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

// How the shop is set up
export const COUNTRY_CODE = textKey('countryCode', 'device');
export const LANGUAGE = textKey('LANGUAGE', 'device');
/** What the phone was set to when the app last started. */
export const DEVICE_LANGUAGE = textKey('deviceLanguage', 'device');
export const SCREEN_SETTINGS = jsonKey<RawScreenSettings>('SCREEN_SETTINGS', 'device');
export const REMOTE_CONFIG = jsonKey<RemoteConfig>('remoteConfig', 'device', { secret: true });
export const IN_STORE_CODE = textKey('in_store_code', 'device');

// Cart and order
export const COUPON_CODE = textKey('COUPONCODE', 'customer');
export const IS_COUPON_APPLIED = jsonKey<boolean>('IS_COUPONCODE_APPLY', 'customer');
/** The cart as it was last seen: it may change while the app is closed. */
export const LAST_SEEN_CART = jsonKey<CartSnapshot>('cartGifts', 'customer');
export interface CartSnapshot {
  cartId: string;
  /** A guest has none. */
  customerId?: string | null;
  /** Everything in it, by SKU. */
  goods?: (string | null)[];
  /** The names of its free gifts, by SKU. */
  names: Record<string, string>;
}
export const PURCHASED_CART = jsonKey<Partial<CartOutput>>('finalCartItemsForPurchase', 'customer');
/** The order that was confirmed last. Who knows its token may see it. */
export const PLACED_ORDER = jsonKey<PlacedOrder>('placedOrder', 'customer', { secret: true });
export interface PlacedOrder {
  orderToken: string;
  confirmedAt: number;
}
/** A cart that is to become an order, for as long as no service has said what became of it. */
export const UNCONFIRMED_ORDER = jsonKey<UnconfirmedOrder>('askedOrder', 'customer');
export interface UnconfirmedOrder {
  cartId?: string | null;
  goods: string[];
  paymentCode?: string | null;
  country: string;
  customerId?: string;
  askedAt: number;
  /** It was placed, and the shopper has not read so yet. */
  isPlaced?: boolean;
}

/**
 * Placed orders, for as long as the shopper has not read how their payment ended: they outlive a
 * sign-out, and wait for whom they belong to. Earlier apps kept a single one.
 */
export const PENDING_PAYMENTS = jsonKey<PendingPayment[] | PendingPayment>(
  'openPayment',
  'device',
  {
    secret: true,
  },
);
export interface PendingPayment {
  orderToken: string;
  paymentCode: string;
  /** Under which the provider knows the payment, where it has said so. */
  transactionId?: string;
  isGiftCard?: boolean;
  /** A guest has none. */
  customerId?: string;
  country?: string;
  /** The cart that was ordered. */
  cartId?: string | null;
  placedAt?: number;
  /** Since when its cart is refused. */
  refusedAt?: number;
}

// What was seen and asked before
/** Slices of the store that go on from run to run, each as a text of its own. */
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
