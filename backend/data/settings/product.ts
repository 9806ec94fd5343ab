import { currencies } from '../../shop/money';
import type { Country, Text } from '../../shop/types';
import { inEachCountry } from '../prices';
import { sellers } from '../sellers';
import { text } from '../text';
import { payLater } from './payLater';
import { bannerAddress, everywhere, sitePage } from './screen';
import type { Component, Screen } from './screen';

const bands = { enableTopBorder: true };

const row = (recommendationId: string, title: Text): Component => ({
  texts: { title },
  config: { recommendationId, enableTopBorder: true },
});

const ownShop = sellers[0]!;
/** The order from which the retailer's own goods travel free of charge. */
const freeFrom = (country: Country) =>
  `${currencies[country]}\u00a0${ownShop.freeShippingFrom[country]}`;

const sellingPoints = (country: Country) => [
  {
    title: text(
      `Free delivery on orders from ${freeFrom(country)}`,
      `توصيل مجاني للطلبات ابتداءً من ${freeFrom(country)}`,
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
    title: text('Easy to put together', 'سهل التركيب'),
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

const pageOf = (country: string, page: string) =>
  text(`{shop}/web/${country}/en/${page}`, `{shop}/web/${country}/ar/${page}`);

const bulkOrders = {
  bannerImageLink: '{shop}/media/icons/bulk.svg',
  onPress: '{shop}/web/{country}/{language}/contact-us?sku={sku}',
  trackId: 'bulk-order',
};

/** The product's page from top to bottom. */
export const pdp: Screen = {
  'Product Images': { config: { showAsInPageSlider: { value: true } } },
  PRODUCT_NAME_PDP: {},
  REVIEW_HEADER: { arabic: { reviewsLabel: 'تقييم|تقييمان|تقييمات|تقييماً' } },
  PDP_PRICE_AND_QUANTITY: {
    arabic: { outofStock: 'نفدت الكمية' },
    texts: {
      skuTitle: text('Item code', 'رمز المنتج'),
      youSavedTitle: text('You saved', 'وفّرت'),
    },
  },
  SALE_WIDGET_PDP: {
    english: {
      availableQtyLabel:
        '<div style="font-size:13px;line-height:18px;color:#333333"><b>{salableQty}</b> left in the <b><i>FLASH SALE</i></b></div>',
    },
    arabic: {
      priceLabel: 'السعر',
      specialPriceLabel: 'سعر خاص',
      todaysDealLabel: 'صفقة اليوم',
      endingInLabel: 'تنتهي خلال',
      discountDescription: 'خصم اليوم {currency} {discountAmount} ({discountPercentage}%)',
      availableQtyLabel:
        '<div style="font-size:13px;line-height:18px;color:#333333">الكمية المتبقية في <b><i>التخفيضات الخاطفة</i></b>: <b>{salableQty}</b></div>',
    },
    config: Object.fromEntries(
      Object.keys(everywhere).map((country) => [country, { isEnable: true }]),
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
    arabic: {
      headerLabel: 'لم تجد مقاس المرتبة المناسب بعد؟',
      descLabel: 'لا تقلق، يمكننا تفصيلها على سريرك!',
      headerButtonLabel: 'فصّلها هنا',
      measurmentsLabel: 'القياسات',
      howToMeasureLabel: ' كيف تقيس مرتبتك؟',
      clickeHereLabel: 'اضغط هنا',
      mattressDimensionsLabel: 'مقاس المرتبة {dimension}',
      widthErrorlabel: 'يجب ألا يقل العرض عن 50',
      heightErrorLabel: 'يجب ألا يقل الطول عن 50',
      customExistlabel: 'هذا المقاس متوفر جاهزاً',
      predefinedHeader: 'هل ترغب في الاختيار من مقاساتنا الجاهزة؟',
      predefinedDesc: 'لدينا مجموعة من مقاسات المراتب الجاهزة تناسب احتياجك.',
      predefinedButton: 'المقاسات الجاهزة',
    },
    config: { enableMattressCalculatorRemote: everywhere },
  },
  GRASS_CARPET_SURFACE_CALCULATOR: {
    arabic: {
      measurementsLabel: 'القياسات',
      widthLabel: 'العرض',
      lengthLabel: 'الطول',
      meterLabel: 'متر',
      totalAreaLabel: 'المساحة الإجمالية',
      wastageLabel: 'هدر القص',
    },
  },
  GRASS_CARPET_PRODUCT_FEATURES_MOBILE: {
    arabic: {
      warrantyLabel: 'الضمان',
      uvProtectionLabel: 'ضد الشمس',
      antiLabel: 'مضاد',
      bacterialLabel: 'للبكتيريا',
      petLabel: 'مناسب',
      friendlyLabel: 'للحيوانات',
      fireLabel: 'مقاوم',
      retardant: 'للحريق',
    },
  },
  SURFACE_CALCULATOR_MOBILE: {
    english: {
      eachPackContains: 'Each pack contains {pack_size_meter_square} {unit}',
      boxCovering: 'Boxes: {qty}, covering {area} {unit}',
    },
    arabic: {
      buttonLabel: 'استفسر الآن',
      header: 'حاسبة المساحة',
      eachPackContains: 'كل صندوق يغطي \u2066{pack_size_meter_square} {unit}\u2069',
      areaInUnit: 'المساحة ({unit})',
      quantity: 'الكمية',
      boxCovering: 'عدد الصناديق: {qty}، تغطي \u2066{area} {unit}\u2069',
      youSaved: 'خصم {percentage}% - وفّرت {currency} {youSaved}',
    },
  },
  GROUPED_PRODUCTS: {
    texts: { title: text('Choose your pieces', 'اختر القطع') },
    config: bands,
  },
  MAKE_A_SET: { arabic: { completeTheSet: 'أكمل الطقم', buttonLabel: 'كوّن طقماً' } },
  PDP_MESSAGE_STRIP: { arabic: { learnMore: 'اعرف المزيد' } },
  PDP_EXPRESS_DELIVERY_MOBILE: {
    english: {
      expressDeliveryLabel: 'Order today and get it by {date}',
    },
    arabic: {
      ...Object.fromEntries(
        Object.entries({
          htmlDescription: 'اطلب اليوم ويصلك في <b>${deliveryDate}</b>',
          deliverTo: 'التوصيل إلى <b>{address}</b>',
          orderWithin1:
            'اطلب خلال {processedOrderWithin} ويصلك خلال <b>{startDay}-{endDay}</b> أيام عمل',
          order1: 'اطلب {processedOrderWithin} ويصلك خلال <b>{startDay}-{endDay}</b> أيام عمل',
          orderWithin2: 'اطلب خلال {processedOrderWithin} ويصلك {processedDate}',
          order2: 'اطلب {processedOrderWithin} ويصلك {processedDate}',
          orderToday1: 'اطلب اليوم ويصلك خلال <b>{startDay}-{endDay}</b> أيام عمل',
          orderToday2: 'اطلب اليوم ويصلك {processedDate}',
        }).map(([key, html]) => [
          key,
          `<div style="font-size:12px;line-height:16px">${html}</div>`,
        ]),
      ),
      extraNote: 'ملاحظة: قد يتأخر التوصيل في بعض المناطق',
      today: 'اليوم',
      tomorrow: 'غداً',
      hrs: ' س',
      mins: ' د',
      expressDeliveryLabel: 'اطلب اليوم ويصلك في {date}',
    },
    config: { enableFlexiDelivery: true, enableExpressDelivery: true },
  },
  INSTALLATION_OPTIONS: {
    arabic: {
      doYouWantInstallation: 'هل تريد التركيب؟',
      selectInstallation: 'اختر خدمة التركيب',
      installationdescriptionLabel: 'يتطلب هذا المنتج رسوم تركيب إضافية.',
      installationFeeNote: 'تُحدد رسوم التركيب بحسب نوع السطح.',
      cityLimitInstallationLabel: 'تُحدد رسوم التركيب بحسب حدود مدينتك',
      freeLabel: 'مجاناً',
      installationGuide: 'دليل التركيب',
      totalAmoundDescriptionLabel: 'شامل السعر ورسوم التركيب',
      offLabel: 'خصم',
      youSavedLabel: 'وفّرت',
      installationAdditionError: 'لم تتم إضافة التركيب',
    },
    config: { enableInstallationUIInPopup: everywhere },
  },
  PDP_PROMOTION_BANNER: {
    arabic: { popupHeaderLabel: 'تفاصيل الخصم', copyLabel: 'نسخ', copiedlabel: 'تم النسخ' },
    config: { enableMobileApp: everywhere },
  },
  PAYABLE_OPTIONS: {
    arabic: {
      mainHeader: 'اشترِ الآن وادفع لاحقاً / تقسيط سهل',
      subHeader: 'تقسيط بلا فوائد على 3 و6 و9 و12 شهراً',
      easyEmiLabelV2: { ae: 'التقسيط متاح للمبالغ فوق 999 درهماً' },
      learnMoreLabelV2: { ae: 'اعرف المزيد' },
    },
    texts: { list: payLater },
    config: { easyEmiLinkV2: { ae: sitePage('faq') }, ...bands },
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
    arabic: {
      storeInventoryInfo: {
        thisProduct: 'هذا المنتج متوفر',
        inStore: 'في المتجر',
        checkInA: 'تحقق من التوفر في',
        selectStore: 'متاجرنا',
        storeInStock: 'متوفر في هذا المتجر',
        changeStore: 'تغيير المتجر',
        visitUsPreferred: 'تفضّل بزيارة متجر فيلمورا هوم المفضل لديك',
        productDisplayed: 'المنتج معروض في المتاجر',
        getDirection: 'الاتجاهات',
        yourStoreChanged: 'تم تغيير متجرك المفضل',
      },
    },
    config: { isMobileEnabled: true },
  },
  PDP_CLICK_AND_COLLECT_STRIP: {
    texts: {
      description: text(
        'This product is available for Click & Collect',
        'هذا المنتج متاح للطلب والاستلام من المتجر',
      ),
      extraNote: text(
        'Place an order for this product now and choose your preferred store for collection.',
        'اطلب هذا المنتج الآن واختر المتجر الذي تفضل الاستلام منه.',
      ),
      extraLinkLabel: text('Learn More', 'اعرف المزيد'),
      links: Object.fromEntries(
        Object.keys(everywhere).map((country) => [
          country,
          {
            onPress: sitePage('delivery'),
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
    arabic: {
      htmlDescription: '<div style="font-size:13px">البائع: <b>${sellerName}</b></div>',
      extraNote: 'اكتشف مجموعة واسعة من المنتجات عالية الجودة بأسعار مناسبة!',
      extraLink: 'عرض كل المنتجات',
    },
  },
  ORDER_RESOLUTION: {
    arabic: {
      orderResolutionMessageVL: 'لا يمكن إرجاع هذا المنتج',
      orderResolutionMessageOthers: 'لا يمكن إلغاء هذا المنتج أو استبداله أو إرجاعه',
      ordersListDescription: 'لا يمكن إرجاع هذا المنتج أو استبداله',
    },
  },
  SELF_INSTALLATION: {
    english: {
      header: 'Comes in parts',
      description:
        'Put it together yourself with the manual in the box, or add assembly at the checkout.',
    },
    arabic: {
      header: 'يصلك مفككاً',
      description: 'ركّبه بنفسك بمساعدة الدليل المرفق، أو أضف خدمة التركيب عند إتمام الشراء.',
    },
  },
  MAKE_A_SET_BUY_TOGETHER: {
    arabic: {
      boughtTogether: 'غالباً ما تُشترى معاً',
      headerLabel: 'اشترها معاً بسعر',
      buttonLabel: 'أريد هذا الطقم',
    },
  },
  BUY_FAMILY: {
    arabic: {
      completeTheCollection: 'أكمل المجموعة',
      completeSet: 'الطقم الكامل بسعر',
      buttonLabel: 'أريد هذا الطقم',
      t_completeCollection: 'أكمل المجموعة',
      t_buttonLabel1: 'أضف منتجاً إلى السلة',
      t_buttonLabel2: 'أضف منتجاً واحداً إلى السلة',
      t_buttonLabel3: 'أضف {qty} من المنتجات إلى السلة',
      t_validationMesssage: 'يرجى إضافة أي منتج أعلاه للمتابعة',
      t_add: 'أضف',
      t_remove: 'إزالة',
      t_outOfStock: 'نفدت الكمية',
      t_noStock: 'الكمية المحددة غير متوفرة',
    },
  },
  PDP_PRODUCT_FEATURES_DESCRIPTION: {
    english: {
      mattressAndwardrobeSeperatlySold: 'Mattress and wardrobe sold separately',
      mattresSeperatlySold: 'Mattress sold separately',
      wardrobeSeperatlySold: 'Wardrobe sold separately',
    },
    arabic: {
      noteLabel: 'ملاحظة',
      mattressAndwardrobeSeperatlySold: 'المرتبة والخزانة تُباعان بشكل منفصل',
      mattresSeperatlySold: 'المرتبة تُباع بشكل منفصل',
      wardrobeSeperatlySold: 'الخزانة تُباع بشكل منفصل',
    },
    config: bands,
  },
  PDP_3D_COMPONENT: {
    texts: {
      description: text(
        '<p>Turn it around and look at it from all sides.</p>',
        '<p>أدره وانظر إليه من كل الجهات.</p>',
      ),
    },
    config: {
      field: 'hello_ar_product_code',
      webviewUrl: '{shop}/embed/{hello_ar_product_code}/around',
      ...bands,
    },
  },
  A1_COMPONENT: { config: { field: 'story_page', ...bands } },
  PRODUCT_WARNING_PDP: {
    english: {
      description:
        'The pictures of {productName} show props for illustration. Colours may vary slightly with the light or your screen settings',
    },
    arabic: {
      description:
        'صور {productName} تتضمن إكسسوارات لأغراض التوضيح. قد يختلف لون المنتج قليلاً بحسب الإضاءة أو إعدادات شاشتك',
      preLabel: 'ملاحظة:',
    },
  },
  GLOBAL_OFFER_BANNER: {
    texts: Object.fromEntries(
      Object.keys(everywhere).map((country) => [
        country,
        {
          bannerImageLink: bannerAddress('summer-sale', 'strip'),
          // Qatar has a page of its own for it.
          ...(country === 'qa' ? { onPress: pageOf(country, 'delivery') } : { plpLink: 'sale' }),
          trackId: 'summer-sale',
        },
      ]),
    ),
  },
  PDP_VIDEO_CALL_STRIP: {
    arabic: { header: 'تسوق عبر الفيديو', desc: 'تواصل مع خبير المراتب لدينا' },
    config: {
      countryFlag: { ae: true },
      videoCallLink: sitePage('contact-us'),
      gifUrl: '{shop}/media/icons/video-call.svg',
    },
  },
  PDP_BULK_ORDERS_STRIP: {
    texts: {
      description: text('Furnishing an office or a hotel?', 'تؤثث مكتباً أو فندقاً؟'),
      buttonLabel: text('ORDER IN BULK', 'اطلب بالجملة'),
      links: { ae: bulkOrders, bh: bulkOrders, qa: bulkOrders, om: bulkOrders },
    },
  },
  RECOMMENDATION_WIDGET_OFTEN_BROUGHT_TOGETHER: row(
    'often-bought-together',
    text('Goes well with it', 'يناسبه أيضاً'),
  ),
  RECOMMENDATION_WIDGET_SIMILAR_PRODUCTS: row(
    'similar-products',
    text('Similar products', 'منتجات مشابهة'),
  ),
  REVIEW_DETAILS: {
    arabic: {
      header: 'التقييمات والمراجعات',
      subHeader: 'تساعد إرشادات مجتمعنا العملاء على كتابة مراجعات صادقة',
      reviewlabel: 'تقييم|تقييمان|تقييمات|تقييماً',
      individualname: '{name} (مشترٍ موثّق)',
    },
  },
  RECOMMENDATION_WIDGET_YOU_MAY_ALSO_LIKE: row(
    'you-may-also-like',
    text('You may also like', 'قد يعجبك أيضاً'),
  ),
  RECOMMENDATION_WIDGET_SIMILAR_PRODUCTS_FROM_SELLER: row(
    'similar-from-seller',
    text('More from this seller', 'المزيد من هذا البائع'),
  ),
  RECOMMENDATION_WIDGET_CUSTOMER_ALSO_BOUGHTED: row(
    'customers-also-bought',
    text('Customers also bought', 'اشترى العملاء أيضاً'),
  ),
  RECENTLY_VIEWED_ITEMS: {
    texts: { title: text('Recently viewed', 'شاهدته مؤخراً') },
    config: { enableTopBorder: true },
  },

  'PDP Header': {
    arabic: {
      addToCart: 'أضف إلى السلة',
      buyNow: 'اشترِ الآن',
      viewDetailsLabel: 'عرض التفاصيل',
      outOfStockLabel: 'نفدت الكمية',
      buyThisSet: 'اشترِ هذا الطقم',
      seatersAt: 'مقاعد بسعر',
      youSavedLabel: 'وفّرت',
      chooseOneItemLabel: 'يرجى اختيار منتج واحد',
      goToCart: 'اذهب إلى السلة',
      continueShoppingLabel: 'متابعة التسوق',
      itemsAddedLabel: 'أُضيفت المنتجات إلى سلتك',
      addedToCartSuccess: 'أُضيف إلى سلتك',
      cartTotalLabel: 'إجمالي السلة',
    },
    texts: { successTickIcon: '{shop}/media/icons/tick.svg' },
  },
  PDP_FOOTER: {
    arabic: {
      quanityLeftLabel: 'المتبقي: {qty}',
      addToCart: 'أضف إلى السلة',
      updateCartLabel: 'حدّث السلة',
      goToCart: 'اذهب إلى السلة',
      quantityLimitError: 'الكمية المطلوبة غير متوفرة',
      getAQuote: 'اطلب عرض سعر',
      areaSummeryLabel: '{area} م²',
    },
  },
  GENERAL_PDP_COMPONENT: { arabic: { addtoCartToastLabel: 'أُضيف المنتج بنجاح' } },
  PDP_EMPTY_SCREEN: {
    english: {
      title: 'We are sorry!',
    },
    arabic: {
      title: 'نأسف!',
      description: 'لم يتم العثور على المنتج',
      ctaTitle: 'العودة إلى الرئيسية',
    },
  },
  TOVRA_WIDGET: {
    english: {
      messageDescription:
        'As a Tovra member, you earn Tovra points on your online orders. Claim these points after your order is complete.',
    },
    arabic: {
      earn: 'اكسب',
      yourOrderCouldEarnYou: 'طلبك يمكن أن يكسبك',
      tovraPoints: 'نقطة توفرا|نقطتي توفرا|نقاط توفرا|نقطة توفرا',
      messageTitle: 'ما هي توفرا؟',
      messageDescription:
        'بصفتك عضواً في توفرا، تكسب نقاطاً على طلباتك عبر الإنترنت. يمكنك استخدام نقاطك بعد اكتمال الطلب.',
      closeBtnLabel: 'إغلاق',
      youHave: 'لديك',
      tovra: 'توفرا',
      points: 'نقطة',
      redeemedAmount: 'المبلغ المستبدل',
      doYouWantToRedeem: 'هل تريد استبدال نقاط بقيمة',
      minValuelabel: 'الحد الأدنى للاستبدال {minPointsToRedeem} نقطة',
    },
    config: { tiers: loyaltyTiers() },
  },
};

/**
 * Points for each unit of money, by the tier of the member; who has none sees what the best one
 * earns. A dinar or a rial is worth about ten dirhams.
 */
function loyaltyTiers() {
  const tiers = (worth: number) => ({
    isEnable: true,
    minPointsToRedeem: 100,
    tovraplatinum: { pointEarningRatio: 0.07 * worth },
    gold: { pointEarningRatio: 0.05 * worth },
    silver: { pointEarningRatio: 0.03 * worth },
  });
  return { ae: tiers(1), qa: tiers(1), bh: tiers(10), om: tiers(10) };
}
