import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';

import type { RouteName } from '#/core/routes';
import { LandingPageScreen } from '#/screens/home';

import { ChooseCountryScreen } from './country/ChooseCountryScreen';
import { later, preloaded } from './later';
import { NoInternetScreen } from './layers/NoInternetScreen';
import { SplashScreen } from './start/SplashScreen';
import { BottomTabs } from './tabs/BottomTabs';
import { IdeasScreen, MyCartScreen, WishListScreen } from './tabs/screens';

/** The screen of every route; the first opens at start. */
export const routes: Record<RouteName, ComponentType> = {
  SPLASH_SCREEN: SplashScreen,
  App: BottomTabs,
  ChooseCountry: ChooseCountryScreen,
  'Internet Check Screen': NoInternetScreen,

  // Browsing
  LandingPage: LandingPageScreen,
  'Ideas Screen': IdeasScreen,
  REELS_SCREEN: later(() => import('#/screens/home/ideas').then((file) => file.ReelsScreen)),
  SearchProduct: preloaded(() =>
    import('#/screens/catalogue/search/SearchProduct').then((file) => file.SearchProduct),
  ),
  SearchResult: later(() => import('./webPage/SearchResult').then((file) => file.SearchResult)),
  // Every page leads to products.
  PLP: preloaded(
    () => import('#/screens/catalogue/list/PlpScreen').then((file) => file.PlpScreen),
    { leads: true },
  ),
  PDP: preloaded(() => import('./ProductScreen').then((file) => file.ProductScreen), {
    leads: true,
  }),
  Wishlist: WishListScreen,
  WishList: WishListScreen,
  AVAILABLE_LAYOUTS_SCREEN: later(() =>
    import('#/components/gallery/AvailableLayoutsScreen').then(
      (file) => file.AvailableLayoutsScreen,
    ),
  ),

  // Cart and checkout
  'My Cart': MyCartScreen,
  BOGO_SCREEN: later(() =>
    import('#/screens/cart/bogo/BogoScreen').then((file) => file.BogoScreen),
  ),
  COMBO_SCREEN: later(() =>
    import('#/screens/cart/combo/ComboScreen').then((file) => file.ComboScreen),
  ),
  Checkout: later(() =>
    import('#/screens/checkout/CheckoutScreen').then((file) => file.CheckoutScreen),
  ),
  ClickAndCollect: later(() =>
    import('#/screens/checkout/pickup/ClickAndCollectScreen').then(
      (file) => file.ClickAndCollectScreen,
    ),
  ),
  CreateSummary: later(() =>
    import('#/screens/checkout/payment/page/PaymentScreen').then((file) => file.PaymentScreen),
  ),
  Thanks: later(() =>
    import('#/screens/checkout/confirmation/OrderConfirmationScreen').then(
      (file) => file.OrderConfirmationScreen,
    ),
  ),

  // Addresses
  AddressListing: later(() =>
    import('#/screens/address/listing/AddressListingScreen').then(
      (file) => file.AddressListingScreen,
    ),
  ),
  AddressInput: later(() =>
    import('#/screens/address/input/AddressInputScreen').then((file) => file.AddressInputScreen),
  ),

  // Account
  Profile_Settings: later(() =>
    import('#/screens/account/profile/ProfileScreen').then((file) => file.ProfileScreen),
  ),
  SCREEN_NAME_EDIT_PROFILE: later(() =>
    import('#/screens/account/profile/EditProfile').then((file) => file.EditProfile),
  ),
  CHANGE_PASSWORD: later(() =>
    import('#/screens/account/profile/ChangePassword').then((file) => file.ChangePassword),
  ),
  RESET_PASSWORD: later(() =>
    import('#/screens/account/profile/ResetPasswordScreen').then(
      (file) => file.ResetPasswordScreen,
    ),
  ),
  PRIVACY_SECURITY: later(() =>
    import('#/screens/account/privacy/PrivacySecurity').then((file) => file.PrivacySecurity),
  ),
  CardDetails: later(() =>
    import('#/screens/account/cards/CardDetails').then((file) => file.CardDetails),
  ),
  SCREEN_NAME_WALLET_MOBILE_APP: later(() =>
    import('#/screens/account/wallet/WalletDetails').then((file) => file.WalletDetails),
  ),
  SCREEN_NAME_COUPON_AND_VOUCHERS_MOBILE_APP: later(() =>
    import('#/screens/account/vouchers/CouponsAndVouchers').then((file) => file.CouponsAndVouchers),
  ),
  tovra: later(() =>
    import('#/screens/account/loyalty/TovraScreen').then((file) => file.TovraScreen),
  ),
  MY_ACCOUNT_WEB_VIEW: later(() =>
    import('#/screens/account/webPage/MyAccountWebView').then((file) => file.MyAccountWebView),
  ),

  // Orders
  MyOrders: later(() => import('#/screens/orders/list/MyOrders').then((file) => file.MyOrders)),
  MyOrderDetails: later(() =>
    import('#/screens/orders/details/MyOrderDetails').then((file) => file.MyOrderDetails),
  ),
  SCREEN_NAME_TRACK_ORDER: later(() =>
    import('#/screens/orders/tracking/TrackOrderScreen').then((file) => file.TrackOrderScreen),
  ),
  'ITEM CANCELLATION': later(() =>
    import('#/screens/orders/cancel/CancelItemScreen').then((file) => file.CancelItemScreen),
  ),
  SCREEN_NAME_RETURNS: later(() =>
    import('#/screens/orders/returns/MyReturns').then((file) => file.MyReturns),
  ),
  SCREEN_NAME_RETURN_REQUEST: later(() =>
    import('#/screens/orders/returns/request/ReturnRequest').then((file) => file.ReturnRequest),
  ),
  RETURN_ITEM_DETAILS: later(() =>
    import('#/screens/orders/returns/details/ReturnItemDetails').then(
      (file) => file.ReturnItemDetails,
    ),
  ),
};

/** The screen sets the title. */
const plainHeader: NativeStackNavigationOptions = {
  headerShown: true,
  title: '',
  headerBackButtonDisplayMode: 'minimal',
  headerTintColor: '#000',
};
const noBackGesture: NativeStackNavigationOptions = { gestureEnabled: false };

/** What differs from a screen without a header that a swipe closes. */
export const routeOptions: Partial<Record<RouteName, NativeStackNavigationOptions>> = {
  LandingPage: plainHeader,
  PLP: { ...plainHeader, contentStyle: { backgroundColor: '#fff' } },
  AVAILABLE_LAYOUTS_SCREEN: { headerShown: true },

  CreateSummary: noBackGesture,
  Thanks: noBackGesture,
  WishList: noBackGesture,
  MyOrders: noBackGesture,
  MyOrderDetails: noBackGesture,
};

/** Clock and battery are white over their dark ground. */
export const darkScreens: RouteName[] = ['REELS_SCREEN'];

/** They are opened with an address or an order of the customer. */
export const personalScreens: RouteName[] = [
  'AddressInput',
  'MyOrderDetails',
  'ITEM CANCELLATION',
  'SCREEN_NAME_RETURN_REQUEST',
  'RETURN_ITEM_DETAILS',
];
