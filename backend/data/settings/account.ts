/*
 * Builds the settings of the account area as one plain object, once, when the module loads. Most
 * rows of links are made by tile, and the maps keyed by country take their keys from
 * enabledInAllCountries, so the list of countries has a single source. Strings under english exist
 * in one language, while text pairs an English string with an Arabic one. The order, cancellation
 * and return entries come ready-made from orders.ts. The registry in index.ts localizes the result
 * for each request context, so this object outlives a request and must not be changed by one.
 */
import { forEveryCountry } from '#/core/constants/countries';

import { text } from '../text';
import { itemCancellation, myOrders, returns } from './orders';
import { bannerUrl, enabledInAllCountries, webPageUrl } from './screen';
import type { Screen } from './screen';

/**
 * The overrides are spread last, so they can add keys or replace the defaults: passing { plpKey:
 * 'gift-cards' } for id giftcard gives the id, the title, showIconStatic true and that plpKey,
 * while passing { showIconStatic: false } would turn the static icon off. Because overrides is
 * typed as a bare object, a misspelt key compiles without complaint and ends up in the row.
 */
const tile = (id: string, en: string, ar: string, overrides: object = {}) => ({
  id,
  title: text(en, ar),
  showIconStatic: true,
  ...overrides,
});

/**
 * Words in braces such as {customerName} or {website} are ordinary characters here, not template
 * expressions, so they must survive edits and translation unchanged. The id track-order appears
 * twice: once among the order tiles, and once among the contact links with hideIfAuthTokenExist,
 * so a change to its wording belongs in both. The rows of SETTINGS and SIGN_OUT are written out by
 * hand and do not get the showIconStatic default of tile. In MY_TOVRA the result of
 * forEveryCountry is spread after otpCount, so a key of the same name in it would win.
 */
export const myAccount: Screen = {
  APP_BANNER: {
    texts: {
      urls: Object.fromEntries(
        Object.keys(enabledInAllCountries).map((country) => [
          country,
          {
            url: bannerUrl('coupon-welcome', 'wide'),
          },
        ]),
      ),
    },
  },
  NOTIFICATION_SETTINGS_STRIP: {
    english: {
      title: 'Would you like notifications?',
      btnLabel: 'Turn on notifications',
    },
  },
  MY_ORDERS_SECTION: {
    texts: {
      sectionsV2: [
        tile('orders', 'Orders', 'الطلبات'),
        tile('returns', 'Returns', 'المرتجعات'),
        tile('track-order', 'Track order', 'تتبّع الطلب'),
      ],
    },
  },
  MY_LINKS: {
    english: { cardDeleted: 'Card deleted' },
    texts: {
      myLinksTitle: text('MY ACCOUNT', 'حسابي'),
      myLinksSeperator: true,
      sections: [
        tile('dashboard', 'Profile', 'الملف الشخصي', { customized: true }),
        tile('address-book', 'Addresses', 'العناوين', { customized: true }),
        tile('wishlist', 'Wishlist', 'المفضلة'),
        tile('wallet', 'Wallet', 'المحفظة'),
        tile('tovra', 'Tovra points', 'نقاط توفرا'),
        tile('vouchers', 'Coupons', 'القسائم'),
        tile('card_details', 'Saved cards', 'بطاقاتي'),
        tile('security_privacy', 'Privacy', 'الخصوصية'),
        tile('giftcard', 'Gift cards', 'بطاقات الهدايا', { plpKey: 'gift-cards' }),
      ],
    },
  },
  REACH_TO_US: {
    texts: {
      sections: [
        tile('ideas', 'Ideas', 'أفكار'),
        tile('contact-us', 'Contact us', 'اتصل بنا'),
        tile('store-locator', 'Our stores', 'متاجرنا', {
          externalLink: webPageUrl('stores'),
        }),
        tile('help', 'Help', 'المساعدة'),
        tile('review', 'Rate the app', 'قيّم التطبيق'),
        tile('track-order', 'Track order', 'تتبّع الطلب', { hideIfAuthTokenExist: true }),
        tile('bulk-order', 'Bulk orders', 'طلبات الجملة', {
          externalLink: webPageUrl('contact-us'),
        }),
      ],
    },
    config: {
      enableNewLinks: true,
      iOSStoreLink: webPageUrl('about-us'),
      androidStoreLink: webPageUrl('about-us'),
      reachToUsLink: '{website}/web/faq/',
      contactInfoLink: {
        countries: Object.fromEntries(
          Object.keys(enabledInAllCountries).map((country) => [country, { linkEnd: 'contact-us' }]),
        ),
      },
    },
  },
  SETTINGS: {
    texts: {
      settingsTitle: text('SETTINGS', 'الإعدادات'),
      sections: [
        { type: 'language', id: 'language', title: text('Language', 'اللغة') },
        { type: 'country', id: 'country', title: text('Country', 'الدولة') },
        {
          type: 'page',
          id: 'terms-and-conditions',
          title: text('Terms and conditions', 'الشروط والأحكام'),
          icon: '{shop}/media/icons/document.svg',
        },
        {
          type: 'page',
          id: 'privacy-policy',
          title: text('Privacy policy', 'سياسة الخصوصية'),
          icon: '{shop}/media/icons/document.svg',
        },
      ],
    },
  },
  SIGN_OUT: { texts: { sections: [{ title: text('Sign out', 'تسجيل الخروج') }] } },
  VERSION: { texts: { label: text('Version ', 'الإصدار ') } },

  HEADER: { texts: { label: text('My Account', 'حسابي') } },
  AUTH_BUTTON: { texts: { label: text('SIGN IN OR SIGN UP', 'سجّل الدخول أو أنشئ حساباً') } },
  CUSTOMER_INFO: {
    english: {
      addressingCustomer: 'Hello {customerName}!',
      noReturnDesc: 'You don’t have any returns in this country yet',
    },
  },
  PROFILE_SCREEN_COMPONENT: {
    english: { successToastLabelPasswordReset: 'Password changed' },
    config: { showDeleteSection: true },
  },
  MY_TOVRA: {
    english: {
      noTransactionMsg: 'No transactions at Velmora Home yet',
      saleReturnLabel: 'Return,',
      linkingScreenTitle: 'You haven’t linked a Tovra account yet',
      linkingScreenDesc: 'Already have one? Link it now.',
      registerTitle: 'You don’t have a Tovra account yet',
      registerDesc:
        'It’s simple: connect your Velmora Home account, and we’ll help you create one right away.',
      createBtnLabel: 'CREATE A TOVRA ACCOUNT',
      otpScreenDesc: 'We’ve sent a code to your mobile number',
      otpVerificationSuccessMsg: 'Your Tovra account is linked',
      nosLabel: 'points',
      minValueLabel: 'Minimum {minPointsRequired} points to redeem',
    },
    config: {
      otpCount: 5,
      ...forEveryCountry({ minValue: 100 }),
    },
  },
  SCREEN_NAME_COUPON_AND_VOUCHERS_MOBILE_APP: {},
  MY_ORDERS: myOrders,
  'ITEM CANCELLATION': itemCancellation,
  RETURN_LIST_COMPONENT: returns,
};
