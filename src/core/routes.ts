import { useRoute } from '@react-navigation/native';

import type { CartItem, CartItemGroup } from './records/cart';
import type { IdeaPost, ProductDetail } from './records/catalogue';
import type { Address } from './records/address';
import type { CustomerAddress } from './records/customer';
import type { ProductListItem } from './records/listing';
import type { OrderLine, OrderListItem } from './records/orders';

/** How a shopper came to a screen: only analytics is told. */
interface Arrival {
  previous_screen?: string;
  via?: string;
  is_deferred_deeplink?: boolean;
}

/** A link taken apart: its query may set filters and the order of a list. */
export interface ParsedLink {
  /** A name that stands there several times has all of its values. */
  query: Record<string, string | string[] | undefined>;
}

/** Every screen of the app by its route, with what it takes. Parameters are plain records. */
export type RootStackRoutes = {
  // Start
  SPLASH_SCREEN: undefined;
  App: { comingFrom?: string; startingScreen?: string } | undefined;
  ChooseCountry: { startingScreen?: string } | undefined;
  'Internet Check Screen': undefined;

  // Browsing
  LandingPage: Arrival & { pageId: string; isLandingPage?: boolean };
  'Ideas Screen': { id?: string; fromDeepLink?: boolean } | undefined;
  /** The ideas that the grid holds, or those of a link. */
  REELS_SCREEN: { currentIndex?: number; fromDeepLink?: boolean; post?: IdeaPost[] };
  SearchProduct: undefined;
  SearchResult: { url: string };
  PLP: Arrival & {
    plpCategoryId?: string;
    plpCategoryName?: string;
    query?: string;
    _sku?: string;
    completeUrlObj?: ParsedLink;
  };
  PDP: Arrival & {
    productId?: string;
    urlKey?: string;
    /** Another colour or size that the shopper went on to. */
    variantId?: string;
    /** Shown until the whole product has come. */
    productDetail?: Partial<ProductListItem> | Partial<ProductDetail> | CartItem;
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
  MyOrderDetails: OrderKind & {
    item: Pick<OrderListItem, 'referenceNo'> & Partial<OrderListItem>;
    isOnlineOrder?: boolean;
    rescheduleLink?: string;
  };
  SCREEN_NAME_TRACK_ORDER: undefined;
  'ITEM CANCELLATION': {
    lineNumber?: string;
    orderNo?: string;
    lsReference?: string;
    shipmentNo?: string;
    showIndividually?: boolean;
    sku?: string;
  };
  SCREEN_NAME_RETURNS: undefined;
  SCREEN_NAME_RETURN_REQUEST: OrderKind & { product: OrderLine; orderRef: string };
  RETURN_ITEM_DETAILS: ReturnDetailsParams;
};

/** Tells which service knows an order. */
interface OrderKind {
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

/** `[name, params]`; the params may be left out where a screen needs none. */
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
  /** Begins with the same text for as long as the same screen is shown. */
  getScreenKey?(): string;
}

let navigator: Navigator | undefined;

/** Called once at start by what knows the screens. */
export function registerNavigator(newNavigator: Navigator) {
  navigator = newNavigator;
}

/** Opens one more screen, even where one of the same route is open. */
export const push: Navigator['push'] = (...to) => navigator?.push(...to);

/**
 * Goes back to the open screen of that route and gives it the new params; opens it if there is none.
 * Lists and products that lie below another screen stay as they are.
 */
export const navigate: Navigator['navigate'] = (...to) => navigator?.navigate(...to);

/** Closes every screen and opens this one. */
export const resetTo: Navigator['resetTo'] = (...to) => navigator?.resetTo(...to);

export const goBack: Navigator['goBack'] = () => navigator?.goBack();

/** Closes what lies above the tabs and shows the home tab, whatever its label is. */
export const goHome: Navigator['goHome'] = () => navigator?.goHome();

/** The result tells whether the shopper is still on the screen of now. */
export function createScreenCheck() {
  const here = () => navigator?.getScreenKey?.() ?? '';
  const then = here();
  return () => here().startsWith(then);
}

/** What the screen was opened with: `useParams<'PDP'>()`. */
export const useParams = <Name extends RouteName>() =>
  (useRoute().params ?? {}) as NonNullable<RootStackRoutes[Name]>;

declare global {
  namespace ReactNavigation {
    interface RootParamList extends RootStackRoutes {}
  }
}
