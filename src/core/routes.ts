import { useRoute } from '@react-navigation/native';

import type { CartItem, CartItemGroup } from './records/cart';
import type { IdeaPost, ProductDetail } from './records/catalogue';
import type { Address } from './records/address';
import type { CustomerAddress } from './records/customer';
import type { GiftCardForm } from './records/giftCards';
import type { ProductListItem } from './records/listing';
import type { OrderLine, OrderListItem } from './records/orders';

/** Params for the screen’s analytics events. */
interface TrackingParams {
  previous_screen?: string;
  via?: string;
  is_deferred_deeplink?: boolean;
}

/** A link to a product list: its query can set filters and the sort order. */
export interface ParsedLink {
  /** Repeated parameters have an array of values. */
  query: Record<string, string | string[] | undefined>;
}

/** The params of each route. They must be serialisable. */
export type RootStackRoutes = {
  // Start
  SPLASH_SCREEN: undefined;
  App: { comingFrom?: string; startingScreen?: string } | undefined;
  ChooseCountry: { startingScreen?: string } | undefined;
  'Internet Check Screen': undefined;

  // Browsing
  LandingPage: TrackingParams & { pageId: string; isLandingPage?: boolean };
  'Ideas Screen': { id?: string; fromDeepLink?: boolean } | undefined;
  /** Shows the ideas in `post`, or loads them if opened by a link. */
  REELS_SCREEN: { currentIndex?: number; fromDeepLink?: boolean; post?: IdeaPost[] };
  SearchProduct: undefined;
  SearchResult: { url: string };
  PLP: TrackingParams & {
    plpCategoryId?: string;
    plpCategoryName?: string;
    query?: string;
    _sku?: string;
    completeUrlObj?: ParsedLink;
  };
  PDP: TrackingParams & {
    productId?: string;
    urlKey?: string;
    /** The selected colour or size. */
    variantId?: string;
    /** Shown until the product details have loaded. */
    productDetail?: Partial<ProductListItem> | Partial<ProductDetail> | CartItem;
    /** The gift card that was ordered last, to pay again after a failed payment. */
    giftCard?: GiftCardForm;
  };
  Wishlist: WishlistParams;
  WishList: WishlistParams;
  AVAILABLE_LAYOUTS_SCREEN: undefined;

  // Cart and checkout
  'My Cart': { previous_screen?: string } | undefined;
  BOGO_SCREEN: { bogoSetId: string };
  COMBO_SCREEN: { comboData?: Partial<CartItemGroup> };
  Checkout: undefined;
  ClickAndCollect: undefined;
  CreateSummary: {
    paymentCode: string;
    orderToken: string;
    threeDSecureUrl?: string;
    checkoutPaymentToken?: string;
    isGiftCard?: boolean;
  };
  Thanks: undefined;

  // Addresses
  AddressListing:
    { itemId?: string; comeFromSettings?: boolean; comeFromHome?: boolean } | undefined;
  AddressInput:
    | {
        isEditAddress?: boolean;
        editAddressID?: string;
        item?: Partial<CustomerAddress> | Address;
        fromAddNewAddress?: boolean;
        comeFromSettings?: boolean;
        comeFromHome?: boolean;
      }
    | undefined;

  // Account
  Profile_Settings: undefined;
  SCREEN_NAME_EDIT_PROFILE: undefined;
  CHANGE_PASSWORD: undefined;
  RESET_PASSWORD: undefined;
  PRIVACY_SECURITY: undefined;
  CardDetails: undefined;
  SCREEN_NAME_WALLET_MOBILE_APP: undefined;
  SCREEN_NAME_COUPON_AND_VOUCHERS_MOBILE_APP: undefined;
  tovra: undefined;
  MY_ACCOUNT_WEB_VIEW: { url: string; header?: string; description?: string };

  // Orders
  MyOrders: undefined;
  MyOrderDetails: OrderSource & {
    item: Pick<OrderListItem, 'referenceNo'> & Partial<OrderListItem>;
    isOnlineOrder?: boolean;
    rescheduleLink?: string;
  };
  SCREEN_NAME_TRACK_ORDER: undefined;
  'ITEM CANCELLATION': {
    orderNo?: string;
    lsReference?: string;
    shipmentNo?: string;
    showIndividually?: boolean;
    sku?: string;
  };
  SCREEN_NAME_RETURNS: undefined;
  SCREEN_NAME_RETURN_REQUEST: OrderSource & { product: OrderLine; orderRef: string };
  RETURN_ITEM_DETAILS: ReturnDetailsParams;
};

/** Determines which service an order is loaded from. */
interface OrderSource {
  isStoreOrder?: boolean;
  isCnc?: boolean;
  awsNo?: string;
}

type WishlistParams = { previous_screen?: string; comeFromSettings?: boolean } | undefined;

export interface ReturnDetailsParams {
  returnId?: string;
  qty?: string | number;
  name?: string;
  imageUrl?: string;
  nowPrice?: string | number;
  returnDate?: string;
  orderId?: string;
  sku?: string;
  returnStatus?: string;
  returnReason?: string;
  address?: string;
  comments?: string;
  resolutionMode?: string;
  timeSlot?: string;
  itemCondition?: string;
  returnimage?: string[];
}

export type RouteName = keyof RootStackRoutes;

/** `[name, params]`, with optional params if the screen doesn’t require any. */
export type Destination = {
  [Name in RouteName]: undefined extends RootStackRoutes[Name]
    ? [name: Name, params?: RootStackRoutes[Name]]
    : [name: Name, params: RootStackRoutes[Name]];
}[RouteName];

export interface Navigator {
  push(...to: Destination): void;
  navigate(...to: Destination): void;
  resetTo(...to: Destination): void;
  goBack(): void;
  goHome(): void;
  /** The key of the current screen, followed by that of the current tab once it has rendered. */
  getScreenKey?(): string;
}

let navigator: Navigator | undefined;

/** Called by the navigation layer on startup, since `core` can’t import screens. */
export function registerNavigator(newNavigator: Navigator) {
  navigator = newNavigator;
}

/** Always opens a new screen, even if the same route is already open. */
export const push: Navigator['push'] = (...to) => navigator?.push(...to);

/**
 * Returns to an open screen of the same route and updates its params, or opens a new screen. Product
 * lists and product pages are only reused if they’re on top.
 */
export const navigate: Navigator['navigate'] = (...to) => navigator?.navigate(...to);

/** Replaces the whole stack. */
export const resetTo: Navigator['resetTo'] = (...to) => navigator?.resetTo(...to);

export const goBack: Navigator['goBack'] = () => navigator?.goBack();

/** Closes all screens above the tabs and selects the home tab. */
export const goHome: Navigator['goHome'] = () => navigator?.goHome();

/** Returns a check that fails once the user has left the current screen. */
export function createScreenCheck() {
  const getCurrentKey = () => navigator?.getScreenKey?.() ?? '';
  const initialKey = getCurrentKey();
  return () => getCurrentKey().startsWith(initialKey);
}

/** The current screen’s params: `useParams<'PDP'>()`. */
export const useParams = <Name extends RouteName>() =>
  (useRoute().params ?? {}) as NonNullable<RootStackRoutes[Name]>;

declare global {
  namespace ReactNavigation {
    interface RootParamList extends RootStackRoutes {}
  }
}
