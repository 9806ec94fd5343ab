import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';

import type { RouteName } from '#/core/routes';
import { LandingPageScreen } from '#/screens/home';

import { ChooseCountryScreen } from './country/ChooseCountryScreen';
import { lazyLoad, lazyWithPreload } from './lazyLoad';
import { NoInternetScreen } from './overlays/NoInternetScreen';
import { SplashScreen } from './start/SplashScreen';
import { BottomTabs } from './tabs/BottomTabs';
import { IdeasScreen, MyCartScreen, WishListScreen } from './tabs/screens';

/** The screen of each route. The first one opens at launch. */
export const routes: Record<RouteName, ComponentType> = {
  SPLASH_SCREEN: SplashScreen,
  App: BottomTabs,
  ChooseCountry: ChooseCountryScreen,
  'Internet Check Screen': NoInternetScreen,

  // Browsing
  LandingPage: LandingPageScreen,
  'Ideas Screen': IdeasScreen,
  REELS_SCREEN: lazyLoad(() => import('#/screens/home/ideas').then((file) => file.ReelsScreen)),
  SearchProduct: lazyWithPreload(() =>
    import('#/screens/catalogue/search/SearchProduct').then((file) => file.SearchProduct),
  ),
  SearchResult: lazyLoad(() => import('./webPage/SearchResult').then((file) => file.SearchResult)),
  // Every page links to products.
  PLP: lazyWithPreload(
    () => import('#/screens/catalogue/list/PlpScreen').then((file) => file.PlpScreen),
    { isPriority: true },
  ),
  PDP: lazyWithPreload(() => import('./ProductScreen').then((file) => file.ProductScreen), {
    isPriority: true,
  }),
  Wishlist: WishListScreen,
  WishList: WishListScreen,
  AVAILABLE_LAYOUTS_SCREEN: lazyLoad(() =>
    import('#/components/componentGallery/AvailableLayoutsScreen').then(
      (file) => file.AvailableLayoutsScreen,
    ),
  ),

  // Cart and checkout
  'My Cart': MyCartScreen,
  BOGO_SCREEN: lazyLoad(() =>
    import('#/screens/cart/bogo/BogoScreen').then((file) => file.BogoScreen),
  ),
  COMBO_SCREEN: lazyLoad(() =>
    import('#/screens/cart/combo/ComboScreen').then((file) => file.ComboScreen),
  ),
  Checkout: lazyLoad(() =>
    import('#/screens/checkout/CheckoutScreen').then((file) => file.CheckoutScreen),
  ),
  ClickAndCollect: lazyLoad(() =>
    import('#/screens/checkout/pickup/ClickAndCollectScreen').then(
      (file) => file.ClickAndCollectScreen,
    ),
  ),
  CreateSummary: lazyLoad(() =>
    import('#/screens/checkout/payment/page/PaymentScreen').then((file) => file.PaymentScreen),
  ),
  Thanks: lazyLoad(() =>
    import('#/screens/checkout/confirmation/OrderConfirmationScreen').then(
      (file) => file.OrderConfirmationScreen,
    ),
  ),

  // Addresses
  AddressListing: lazyLoad(() =>
    import('#/screens/address/listing/AddressListingScreen').then(
      (file) => file.AddressListingScreen,
    ),
  ),
  AddressInput: lazyLoad(() =>
    import('#/screens/address/input/AddressInputScreen').then((file) => file.AddressInputScreen),
  ),

  // Account
  Profile_Settings: lazyLoad(() =>
    import('#/screens/account/profile/ProfileScreen').then((file) => file.ProfileScreen),
  ),
  SCREEN_NAME_EDIT_PROFILE: lazyLoad(() =>
    import('#/screens/account/profile/EditProfile').then((file) => file.EditProfile),
  ),
  CHANGE_PASSWORD: lazyLoad(() =>
    import('#/screens/account/profile/ChangePassword').then((file) => file.ChangePassword),
  ),
  RESET_PASSWORD: lazyLoad(() =>
    import('#/screens/account/profile/ResetPasswordScreen').then(
      (file) => file.ResetPasswordScreen,
    ),
  ),
  PRIVACY_SECURITY: lazyLoad(() =>
    import('#/screens/account/privacy/PrivacySecurity').then((file) => file.PrivacySecurity),
  ),
  CardDetails: lazyLoad(() =>
    import('#/screens/account/cards/CardDetails').then((file) => file.CardDetails),
  ),
  SCREEN_NAME_WALLET_MOBILE_APP: lazyLoad(() =>
    import('#/screens/account/wallet/WalletDetails').then((file) => file.WalletDetails),
  ),
  SCREEN_NAME_COUPON_AND_VOUCHERS_MOBILE_APP: lazyLoad(() =>
    import('#/screens/account/vouchers/CouponsAndVouchers').then((file) => file.CouponsAndVouchers),
  ),
  tovra: lazyLoad(() =>
    import('#/screens/account/loyalty/TovraScreen').then((file) => file.TovraScreen),
  ),
  MY_ACCOUNT_WEB_VIEW: lazyLoad(() =>
    import('#/screens/account/webPage/MyAccountWebView').then((file) => file.MyAccountWebView),
  ),

  // Orders
  MyOrders: lazyLoad(() => import('#/screens/orders/list/MyOrders').then((file) => file.MyOrders)),
  MyOrderDetails: lazyLoad(() =>
    import('#/screens/orders/details/MyOrderDetails').then((file) => file.MyOrderDetails),
  ),
  SCREEN_NAME_TRACK_ORDER: lazyLoad(() =>
    import('#/screens/orders/tracking/TrackOrderScreen').then((file) => file.TrackOrderScreen),
  ),
  'ITEM CANCELLATION': lazyLoad(() =>
    import('#/screens/orders/cancel/CancelItemScreen').then((file) => file.CancelItemScreen),
  ),
  SCREEN_NAME_RETURNS: lazyLoad(() =>
    import('#/screens/orders/returns/MyReturns').then((file) => file.MyReturns),
  ),
  SCREEN_NAME_RETURN_REQUEST: lazyLoad(() =>
    import('#/screens/orders/returns/request/ReturnRequest').then((file) => file.ReturnRequest),
  ),
  RETURN_ITEM_DETAILS: lazyLoad(() =>
    import('#/screens/orders/returns/details/ReturnItemDetails').then(
      (file) => file.ReturnItemDetails,
    ),
  ),
};

/** The screens set the title themselves. */
const plainHeader: NativeStackNavigationOptions = {
  headerShown: true,
  title: '',
  headerBackButtonDisplayMode: 'minimal',
  headerTintColor: '#000',
};
const noBackGesture: NativeStackNavigationOptions = { gestureEnabled: false };

/** Exceptions from the default: no header, and a swipe goes back. */
export const routeOptions: Partial<Record<RouteName, NativeStackNavigationOptions>> = {
  LandingPage: plainHeader,
  PLP: { ...plainHeader, contentStyle: { backgroundColor: '#fff' } },
  AVAILABLE_LAYOUTS_SCREEN: { headerShown: true },

  // Has a dark background.
  REELS_SCREEN: { statusBarStyle: 'light' },

  CreateSummary: noBackGesture,
  Thanks: noBackGesture,
  WishList: noBackGesture,
  MyOrders: noBackGesture,
  MyOrderDetails: noBackGesture,
};

/** Their params contain an address or an order of the customer. */
export const customerDataScreens: RouteName[] = [
  'AddressInput',
  'MyOrderDetails',
  'ITEM CANCELLATION',
  'SCREEN_NAME_RETURN_REQUEST',
  'RETURN_ITEM_DETAILS',
];
