/*
 * Describes the home and category screens, the ideas screen and a few settings used across
 * screens. Navigation tabs are created once as constants and then arranged into lists, so a change
 * to a tab shows up in each country that uses it. Feature switches mix plain booleans with the
 * shared maps for phones and countries, and the review popup is taken over from orders.ts.
 */
import { countries } from '../../http/requestContext';
import type { Country } from '../../shop/types';
import { text } from '../text';
import { reviewPopup } from './orders';
import { enabledInAllCountries, enabledOnPhones, perCountry, webPageUrl } from './screen';
import type { Screen } from './screen';

/**
 * The component strings passed below are the same as screen names in the registry of index.ts, so
 * renaming a screen there calls for the same change here.
 */
const tab = (component: string, en: string, ar: string) => ({
  component,
  label: text(en, ar),
  icon: '',
});

const home = tab('Home Screen', 'Home', 'الرئيسية');
/**
 * This is a navigation tab, not the catalogue of the same name that cart.ts imports.
 */
const categories = tab('Category Screen', 'Categories', 'الفئات');
const cart = tab('My Cart', 'Cart', 'السلة');
const ideas = tab('Ideas Screen', 'Ideas', 'أفكار');
const wishlist = tab('Wishlist', 'Wishlist', 'المفضلة');
const account = tab('My Account Screen', 'Me', 'حسابي');

/**
 * Serves as the general tab list and as the list for bh, qa and om. The list for ae differs in the
 * fourth place, where ideas stands instead of the wishlist.
 */
const withWishlist = [home, categories, cart, wishlist, account];

/**
 * The satisfies check on tabsWithCountry makes a newly added Country fail to compile until it gets
 * a tab list. No such check covers enabledCountries in the contact details popup: it is a
 * hand-written list of bh, qa and om, so a new country stays out until added. For
 * gradientWrapperStyles, perCountry receives a margin of 8 as the common value and 12 for bh.
 * minimalVersion is a placeholder, while minimalVersionV2 is a fixed number that has to be raised
 * by hand.
 */
export const homeScreen: Screen = {
  Page: {
    english: {
      label2: 'on your first order',
      label4: 'Track and reschedule orders, manage returns and more',
    },
    config: {
      enableCountryWiseTabs: enabledOnPhones,
      enableTrackingV4: enabledOnPhones,
      enableSignInStrip: true,
      hideRecentlyViewedInHome: false,
      mobileNumberUpdate: true,
      showGradient: true,
      showVideo: true,
      takeDeepLinkFromStoredV3: true,
      bannerVersion: '1',
      termsAndConditionsLink: { ae: webPageUrl('terms-and-conditions') },
      getValidAreaForExpressDeliveryAreaUrl: '{shop}/areas',
      deliveryStripValidityInDays: 2,
      gradientWrapperStyles: perCountry(
        { ProductCarousel: { marginVertical: 8 } },
        { bh: { ProductCarousel: { marginVertical: 12 } } },
      ),
    },
  },
  'Bottom Navigation Footer': {
    texts: {
      tabs: withWishlist,
      tabsWithCountry: {
        ae: [home, categories, cart, ideas, account],
        bh: withWishlist,
        qa: withWishlist,
        om: withWishlist,
      } satisfies Record<Country, unknown>,
    },
  },
  'App Update Strip': {
    english: {
      updateStripDescription: 'We’ve made the app faster',
    },
    config: {
      showAppUpdateStrip: true,
      minimalVersion: '{newestApp}',
      minimalVersionV2: '3.3.0',
      iOSStoreLink: webPageUrl('about-us'),
      androidStoreLink: webPageUrl('about-us'),
    },
  },
  SIGN_IN_STRIP: {},
  TIMER: {},
  UPDATE_MOBILE_NUMBER_COMPONENT: {
    english: {
      enterYourOneTimeOTP: 'Enter the code',
      otpDescription: 'We sent a code to your mobile number and email address',
    },
  },
  REVIEW_QUICKPOPUP: reviewPopup,
  NETCORE_EMAIL_MOBILE_NUMBER_POPUP: {
    english: {
      successMsg: 'Thank you for sharing your details',
    },
    texts: {
      title: text('10% off your first order', 'خصم 10% على طلبك الأول'),
      description: text(
        'Leave your mobile number and email address, and we’ll send you the coupon code.',
        'اترك لنا رقمك وبريدك الإلكتروني وسنرسل لك الرمز.',
      ),
      topNonSvgImageUrl: '{shop}/media/products/gift-card-gold-front.webp',
    },
    config: {
      isEnabled: true,
      enabledCountries: ['bh', 'qa', 'om'],
      openingTimeDelayInSeconds: 25000,
      isEmailRequired: true,
    },
  },
};

/**
 * Each brand is a pair of slug and display name, and the slug feeds three values: abc would give
 * the id brand-abc, the image {shop}/media/brands/abc.svg and the link brand/abc. Adding a brand
 * therefore needs a logo file with exactly that slug. Note that enableInApp takes the map of
 * countries, whereas countriesEnabled takes the plain list.
 */
export const categoryScreen: Screen = {
  CATEGORY_CONTENT: { config: { showOfferBadgeStrip: true } },
  TOP_SELLING_BRANDS: {
    config: {
      enableInApp: enabledInAllCountries,
      brandLogos: [
        {
          menuTitle: { en: 'Living Room', ar: 'غرفة المعيشة' },
          categoryTitle: { en: 'Brands we love', ar: 'علامات تجارية نحبها' },
          countriesEnabled: countries,
          gridSizeMobile: 3,
          widgets: [
            ['velmora', 'Velmora'],
            ['rimal-living', 'Rimal Living'],
            ['northgrain', 'Northgrain'],
          ].map(([brand, name]) => ({
            widgetName: name,
            mobile_media: {
              sys: { id: `brand-${brand}` },
              fields: {
                file: {
                  url: `{shop}/media/brands/${brand}.svg`,
                  details: { image: { width: 300, height: 200 } },
                },
              },
            },
            targetMode: 'PLP',
            targetLink: `brand/${brand}`,
          })),
        },
      ],
    },
  },
};

export const ideasScreen: Screen = {
  MAIN: {},
  REEL: {},
};

export const generalConfigs: Screen = {
  CART: {
    english: { removeCartLabel: 'Item removed from your cart' },
  },
  CHOOSE_LOCATION_BOTTOM_STRIP: {
    config: { showStrip: true },
  },
  TRACK_ORDER: {},
  ENQUIRY_FORM: {
    english: {
      subHeader: 'Leave your details below and we’ll call you right back',
    },
  },
};
