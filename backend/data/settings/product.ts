/*
 * Describes the product page as a map from component name to texts and config. The map is built
 * once, when the module loads, so it holds both languages and unfilled placeholders;
 * localizeScreen picks the language and fills in the origins for a request. It also turns the keys
 * into a list in insertion order, so moving a key moves the component. Values that differ by
 * country come from small helpers that take a country, while the instalment options come from
 * payLater. Helpers declared with const must be initialised before pdp, because building it calls
 * them.
 */
import { forEveryCountry } from '#/core/constants/countries';

import { currencies } from '../../shop/money';
import type { Country, Text } from '../../shop/types';
import { inEachCountry } from '../prices';
import { sellers } from '../sellers';
import { text } from '../text';
import { payLater } from './payLater';
import { bannerUrl, enabledInAllCountries, webPageUrl } from './screen';
import type { ComponentSettings, Screen } from './screen';

/**
 * Shared by several components, either spread into their config or used as the whole config. Treat
 * it as read-only: a change to the object would reach the components that use it directly.
 */
const withTopBorder = { enableTopBorder: true };

/**
 * The title goes into texts because localizeScreen picks a language only there. In config, a
 * text() pair would reach the app as an object with both languages. The id is the same for both
 * languages.
 */
const recommendations = (recommendationId: string, title: Text): ComponentSettings => ({
  texts: { title },
  config: { recommendationId, enableTopBorder: true },
});

/**
 * Free shipping minimums are read from the first seller, so the order of the sellers list matters.
 * The assertion is not checked at run time: with an empty list, reading freeShippingFrom below
 * would throw.
 */
const retailer = sellers[0]!;
/**
 * The non-breaking space keeps the currency and the number on one line when the title wraps. The
 * English and the Arabic title both insert this same string, so the currency is not translated.
 */
const formatFreeShippingMinimum = (country: Country) =>
  `${currencies[country]}\u00a0${retailer.freeShippingFrom[country]}`;

/**
 * Built separately for each country, because the shipping minimum and the page links depend on it.
 * Each entry has a condition whose key names what it depends on; "is_returnable" with value 0, for
 * example, belongs to the final sale notice. The assembly condition lists its value in English and
 * in Arabic. As a plain array, it keeps both strings in either language, whereas a text() pair
 * would be reduced to one. pageOf is declared further down, which works because this function is
 * not called before pdp is built.
 */
const sellingPoints = (country: Country) => [
  {
    title: text(
      `Free shipping on orders of ${formatFreeShippingMinimum(country)} or more`,
      `توصيل مجاني للطلبات ابتداءً من ${formatFreeShippingMinimum(country)}`,
    ),
    icon: '{shop}/media/icons/delivery.svg',
    infoUrl: pageOf(country, 'delivery'),
    condition: { key: 'freedelivery', threshold: 5000 },
  },
  {
    title: text('Final sale', 'بيع نهائي'),
    header: text('Not returnable', 'غير قابل للإرجاع'),
    desc: text('This item cannot be exchanged or returned', 'لا يمكن استبدال هذا المنتج أو إرجاعه'),
    icon: '{shop}/media/icons/returns.svg',
    condition: { key: 'is_returnable', value: 0 },
  },
  {
    title: text('Easy to assemble', 'سهل التركيب'),
    icon: '{shop}/media/icons/document.svg',
    condition: {
      key: 'installation_type',
      value: ['Installation Not Provided', 'التركيب غير متوفر'],
      showConfigTitle: true,
    },
  },
  {
    title: text('Questions? Our stores are open every day', 'أسئلة؟ متاجرنا مفتوحة كل يوم'),
    icon: '{shop}/media/icons/store.svg',
    infoUrl: pageOf(country, 'stores'),
    condition: { key: 'stores' },
  },
];

/**
 * The country is filled in here and the language is settled by localize, which picks one of the
 * two addresses. For "qa" and "delivery", an Arabic request gets "{website}/web/qa/ar/delivery",
 * and fillPlaceholders then replaces "{website}". webPageUrl differs in that it leaves "{country}"
 * and "{language}" in the address.
 */
const pageOf = (country: string, page: string) =>
  text(`{website}/web/${country}/en/${page}`, `{website}/web/${country}/ar/${page}`);

/**
 * The same value serves all countries, so the link carries placeholders instead of a fixed
 * country. fillPlaceholders replaces only "{shop}" and "{website}" here; "{country}", "{language}"
 * and "{sku}" are still in the link that the app receives.
 */
const bulkOrders = {
  bannerImageLink: '{shop}/media/icons/bulk.svg',
  onPress: '{website}/web/{country}/{language}/contact-us?sku={sku}',
  trackId: 'bulk-order',
};

/** Components of the product page, from top to bottom. */
export const pdp: Screen = {
  'Product Images': { config: { showAsInPageSlider: { value: true } } },
  PRODUCT_NAME_PDP: {},
  REVIEW_HEADER: {},
  PDP_PRICE_AND_QUANTITY: {},
  SALE_WIDGET_PDP: {
    english: {
      availableQtyLabel:
        '<div style="font-size:13px;line-height:18px;color:#333333"><b>{salableQty}</b> left in the <b><i>FLASH SALE</i></b></div>',
    },
    config: Object.fromEntries(
      Object.keys(enabledInAllCountries).map((country) => [country, { isEnable: true }]),
    ),
  },
  FREE_INSTALLATION: {},
  PDP_MORE_OPTIONS: {},
  PDP_MORE_OPTIONS_2: {},
  CUSTOMIZE_MATTRESS: {
    english: {
      measurmentsLabel: 'Measurements',
      widthErrorlabel: 'Width should be at least 50',
      heightErrorLabel: 'Length should be at least 50',
    },
    config: { enableMattressCalculatorRemote: enabledInAllCountries },
  },
  GRASS_CARPET_SURFACE_CALCULATOR: {},
  GRASS_CARPET_PRODUCT_FEATURES_MOBILE: {},
  SURFACE_CALCULATOR_MOBILE: {
    english: {
      eachPackContains: 'Each pack contains {pack_size_meter_square} {unit}',
      boxCovering: 'Boxes: {qty}, covering {area} {unit}',
    },
  },
  GROUPED_PRODUCTS: {
    texts: { title: text('Choose your pieces', 'اختر القطع') },
    config: withTopBorder,
  },
  MAKE_A_SET: {},
  PDP_MESSAGE_STRIP: {},
  PDP_EXPRESS_DELIVERY_MOBILE: {
    english: {
      expressDeliveryLabel: 'Order today and get it by {date}',
    },
    config: { enableFlexiDelivery: true, enableExpressDelivery: true },
  },
  INSTALLATION_OPTIONS: {
    config: { enableInstallationUIInPopup: enabledInAllCountries },
  },
  PDP_PROMOTION_BANNER: {
    config: { enableMobileApp: enabledInAllCountries },
  },
  PAYABLE_OPTIONS: {
    texts: { list: payLater },
    config: { easyEmiLinkV2: { ae: webPageUrl('faq') }, ...withTopBorder },
  },
  STORE_INVENTORY: {
    english: {
      storeInventoryInfo: {
        thisProduct: 'This product is available',
        inStore: 'in store',
        checkInA: 'Check in our',
        selectStore: 'stores',
        storeInStock: 'In stock at this store',
        changeStore: 'Change store',
        visitUsPreferred: 'Visit us at your preferred Velmora Home store',
        productDisplayed: 'On display in the stores',
        getDirection: 'Directions',
        yourStoreChanged: 'Your preferred store has changed',
      },
    },
    config: { isMobileEnabled: true },
  },
  PDP_CLICK_AND_COLLECT_STRIP: {
    texts: {
      links: Object.fromEntries(
        Object.keys(enabledInAllCountries).map((country) => [
          country,
          {
            onPress: webPageUrl('delivery'),
            trackId: 'click-and-collect',
          },
        ]),
      ),
    },
  },
  PDP_USP: {
    texts: {
      usps: inEachCountry(sellingPoints),
    },
    config: { showPDPUSP: { value: true } },
  },
  SOLD_BY: {
    english: {
      htmlDescription: '<div style="font-size:13px">Sold by <b>${sellerName}</b></div>',
    },
  },
  ORDER_RESOLUTION: {},
  SELF_INSTALLATION: {
    english: {
      header: 'Assembly required',
      description: 'Assemble it yourself with the manual in the box, or add assembly at checkout.',
    },
  },
  MAKE_A_SET_BUY_TOGETHER: {},
  BUY_FAMILY: {},
  PDP_PRODUCT_FEATURES_DESCRIPTION: {
    english: {
      mattressAndwardrobeSeperatlySold: 'Mattress and wardrobe sold separately',
      mattresSeperatlySold: 'Mattress sold separately',
      wardrobeSeperatlySold: 'Wardrobe sold separately',
    },
    config: withTopBorder,
  },
  PDP_3D_COMPONENT: {
    texts: {
      description: text(
        '<p>Rotate it to see it from every angle.</p>',
        '<p>أدره وانظر إليه من كل الجهات.</p>',
      ),
    },
    config: {
      field: 'hello_ar_product_code',
      webviewUrl: '{shop}/embed/{hello_ar_product_code}?autoplay=1',
      ...withTopBorder,
    },
  },
  A1_COMPONENT: { config: { field: 'story_page', ...withTopBorder } },
  PRODUCT_WARNING_PDP: {
    english: {
      description:
        'Props in the photos of {productName} are for illustration only. Colours may vary slightly with lighting and screen settings',
    },
  },
  GLOBAL_OFFER_BANNER: {
    texts: Object.fromEntries(
      Object.keys(enabledInAllCountries).map((country) => [
        country,
        {
          bannerImageLink: bannerUrl('summer-sale', 'strip'),
          // In Qatar, the banner opens a web page instead of a list.
          ...(country === 'qa' ? { onPress: pageOf(country, 'delivery') } : { plpLink: 'sale' }),
          trackId: 'summer-sale',
        },
      ]),
    ),
  },
  PDP_VIDEO_CALL_STRIP: {
    config: {
      countryFlag: { ae: true },
      videoCallLink: webPageUrl('contact-us'),
      gifUrl: '{shop}/media/icons/video-call.svg',
    },
  },
  PDP_BULK_ORDERS_STRIP: {
    texts: {
      description: text('Furnishing an office or a hotel?', 'تؤثث مكتباً أو فندقاً؟'),
      buttonLabel: text('ORDER IN BULK', 'اطلب بالجملة'),
      links: forEveryCountry(bulkOrders),
    },
  },
  RECOMMENDATION_WIDGET_OFTEN_BROUGHT_TOGETHER: recommendations(
    'often-bought-together',
    text('Goes well with this', 'يناسبه أيضاً'),
  ),
  RECOMMENDATION_WIDGET_SIMILAR_PRODUCTS: recommendations(
    'similar-products',
    text('Similar products', 'منتجات مشابهة'),
  ),
  REVIEW_DETAILS: {},
  RECOMMENDATION_WIDGET_YOU_MAY_ALSO_LIKE: recommendations(
    'you-may-also-like',
    text('You may also like', 'قد يعجبك أيضاً'),
  ),
  RECOMMENDATION_WIDGET_SIMILAR_PRODUCTS_FROM_SELLER: recommendations(
    'similar-from-seller',
    text('More from this seller', 'المزيد من هذا البائع'),
  ),
  RECOMMENDATION_WIDGET_CUSTOMER_ALSO_BOUGHTED: recommendations(
    'customers-also-bought',
    text('Customers also bought', 'اشترى العملاء أيضاً'),
  ),
  RECENTLY_VIEWED_ITEMS: {
    texts: { title: text('Recently viewed', 'شاهدته مؤخراً') },
    config: { enableTopBorder: true },
  },

  'PDP Header': {
    texts: { successTickIcon: '{shop}/media/icons/tick.svg' },
  },
  PDP_FOOTER: {},
  GENERAL_PDP_COMPONENT: {},
  PDP_EMPTY_SCREEN: {
    english: {
      title: 'We’re sorry!',
    },
  },
  TOVRA_WIDGET: {
    english: {
      messageDescription:
        'As a Tovra member, you earn Tovra points on your online orders. Claim these points after your order is complete.',
      minValuelabel: 'Minimum {minPointsToRedeem} points to redeem',
    },
    config: { tiers: loyaltyTiers() },
  },
};

/** Points per currency unit by tier. A Bahraini dinar or Omani rial is worth about ten dirhams. */
function loyaltyTiers() {
  // Only the earning ratios scale with the multiplier; the minimum of 100 points is the same
  // everywhere. A gold member earns 0.05 points per dirham, so 100 dirhams give 5 points. With
  // multiplier 10 the ratio is 0.5 per dinar, and 10 dinars, worth about as much, also give 5.
  const tiers = (multiplier: number) => ({
    isEnable: true,
    minPointsToRedeem: 100,
    tovraplatinum: { pointEarningRatio: 0.07 * multiplier },
    gold: { pointEarningRatio: 0.05 * multiplier },
    silver: { pointEarningRatio: 0.03 * multiplier },
  });
  // The check against Country makes the compiler reject a missing or unknown country, yet keeps
  // the precise type of the result. A new country therefore needs a multiplier here before the
  // code compiles.
  return { ae: tiers(1), qa: tiers(1), bh: tiers(10), om: tiers(10) } satisfies Record<
    Country,
    unknown
  >;
}
