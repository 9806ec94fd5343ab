/*
 * Holds the settings for starting the app and for its special states: common messages, deep links,
 * a lost connection, a forced update and an empty order list. The deep link rules go from specific
 * to general. "/my-account/orders/12" meets "/orders/" first and opens the order details, while
 * "/my-account/orders" falls through to the order list. The last rule fits nearly any page below a
 * country and language, so new rules belong above it.
 */
import { countries } from '../../http/requestContext';
import { text } from '../text';
import { webPageUrl } from './screen';
import type { Screen } from './screen';

/** Account screens by their path on the website. */
const accountPages = {
  dashboard: 'Profile_Settings',
  'address-book': 'AddressListing',
  wallet: 'SCREEN_NAME_WALLET_MOBILE_APP',
  tovra: 'tovra',
  vouchers: 'SCREEN_NAME_COUPON_AND_VOUCHERS_MOBILE_APP',
  card_details: 'CardDetails',
  security_privacy: 'PRIVACY_SECURITY',
};

/** Deep links. The first matching rule determines the screen. */
const links = [
  { exp: 'resetpassword|reset-password', to: 'RESET_PASSWORD' },
  { exp: '/reels', to: 'Ideas Screen' },
  { exp: '/orders/', to: 'MyOrderDetails' },
  ...Object.entries(accountPages).map(([page, to]) => ({ exp: `/my-account/${page}$`, to })),
  { exp: 'my-account/orders|trackOrder=', to: 'MyOrders', guestPath: 'track-order' },
  { exp: '/landing/', to: 'LandingPage' },
  { exp: '/wishlist$', to: 'Wishlist' },
  { exp: '/(cart|checkout/cart)$', to: 'My Cart' },
  ...[
    'about-us',
    'contact-us',
    'delivery',
    'faq',
    'privacy-policy',
    'return-policy',
    'stores',
    'terms-and-conditions',
    'track-order',
    'warranty',
  ].map((path) => ({ exp: `/${path}$`, to: 'GENERAL_WEB_VIEW', path })),
  { exp: 'vlhub\\?sku=|-\\d{5}$', to: 'PDP' },
  { exp: `/(${countries.join('|')})/(en|ar)/.+`, to: 'PLP' },
];

/**
 * The privacy addresses are nested by country and then by language, because config is not
 * localised and both languages are sent. The link rules travel as strings in their array order,
 * which JSON preserves.
 */
export const splash: Screen = {
  Common: {
    english: {
      requestCallBackSuccessMessage:
        'Thank you for contacting us. We will get back to you shortly.',
      deleteAccountTitle: 'Deleting your account is permanent',
      deleteSuccessMessage: 'Your account has been deleted',
      logoutWarning: 'Do you want to sign out?',
      warningChangeCountry: 'You may lose the items in your cart. Do you want to continue?',
    },
    config: Object.fromEntries(
      countries.map((country) => [
        country,
        {
          en: { showPrivacyHtmlUrl: `{website}/web/${country}/en/privacy-policy?isApp=1` },
          ar: { showPrivacyHtmlUrl: `{website}/web/${country}/ar/privacy-policy?isApp=1` },
        },
      ]),
    ),
  },
  DEEPLINK_CONFIG: { config: { regex: links } },
};

/**
 * Without texts here, an English request gets empty component data, just the config.
 */
export const internetCheck: Screen = {
  INTERNET_CHECK_CONTENTS: {
    config: { enableNoInternetScreenV3: true },
  },
};

/**
 * fillPlaceholders completes "{website}" in the store links but leaves "{country}" and
 * "{language}" in them.
 */
export const forceUpdate: Screen = {
  CONTENTS: {
    texts: {
      header: text('Time for an update', 'حان وقت التحديث'),
      description: text(
        'This version of the app is no longer supported. Update now to keep shopping.',
        'لم يعد هذا الإصدار قادراً على الوصول إلى المتجر. يرجى التحديث، فلن يستغرق ذلك سوى لحظات.',
      ),
      buttonLabel: text('UPDATE NOW', 'حدّث الآن'),
    },
    config: {
      minimalVersionV2: '1.0.0',
      iOSStoreLink: webPageUrl('about-us'),
      androidStoreLink: webPageUrl('about-us'),
    },
  },
};

/**
 * Overrides the English text only; an Arabic request gets what the core Arabic texts hold for this
 * component, if anything.
 */
export const emptyScreen: Screen = {
  'Page Data': {
    english: {
      noHistoryOrders:
        'You don’t have any orders in this country yet. To see orders from another country, switch to it.',
    },
  },
};
