import { text } from '../text';
import { reviewPopup } from './orders';
import { everywhere, onPhones, perCountry, sitePage } from './screen';
import type { Screen } from './screen';

const tab = (component: string, en: string, ar: string) => ({
  component,
  label: text(en, ar),
  icon: '',
});

const home = tab('Home Screen', 'Home', 'الرئيسية');
const categories = tab('Category Screen', 'Categories', 'الفئات');
const cart = tab('My Cart', 'Cart', 'السلة');
const ideas = tab('Ideas Screen', 'Ideas', 'أفكار');
const wishlist = tab('Wishlist', 'Wishlist', 'المفضلة');
const account = tab('My Account Screen', 'Me', 'حسابي');

const withWishlist = [home, categories, cart, wishlist, account];

export const homeScreen: Screen = {
  Page: {
    english: {
      label2: 'on your first order',
      label4: 'Track and reschedule orders, manage returns and more',
    },
    arabic: {
      deliverTo: 'التوصيل إلى',
      selectLocation: 'اختر موقع التوصيل',
      mapconfirmlabel: 'تأكيد',
      addressUpdatedSuccessFully: 'تم تحديث العنوان بنجاح',
      label1: 'سجّل واحصل على خصم إضافي 10%',
      label2: 'على طلبك الأول',
      label3: 'قسيمة حصرية',
      label4: 'تتبّع طلباتك وأعد جدولتها وأدر المرتجعات بسهولة',
      label5: '*تطبق الشروط والأحكام',
    },
    config: {
      enableCountryWiseTabs: onPhones,
      enableTrackingV4: onPhones,
      enableSignInStrip: true,
      hideRecentlyViewedInHome: false,
      mobileNumberUpdate: true,
      showGradient: true,
      showVideo: true,
      takeDeepLinkFromStoredV3: true,
      bannerVersion: '1',
      termsAndConditionsLink: { ae: sitePage('terms-and-conditions') },
      getValidAreaForExpressDeliveryAreaUrl: '{shop}/areas',
      // A shipment stays on the first page for longer where it travels further.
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
      },
    },
  },
  'App Update Strip': {
    english: {
      updateStripDescription: 'We improved speed and performance',
    },
    arabic: {
      updateStripHeader: 'حان وقت التحديث!',
      updateStripDescription: 'حسّنّا السرعة والأداء',
      updateStripButton: 'حدّث التطبيق',
      buttonLabel: 'حدّث الآن',
      desc1: 'لا تفوّت الجديد',
      desc2: 'حان وقت تحديث تطبيقك!',
    },
    config: {
      showAppUpdateStrip: true,
      minimalVersion: '{newestApp}',
      minimalVersionV2: '3.3.0',
      iOSStoreLink: sitePage('about-us'),
      androidStoreLink: sitePage('about-us'),
    },
  },
  SIGN_IN_STRIP: {
    arabic: { updateDesc: 'سجّل الدخول لترى عروضاً تناسبك.', signIn: 'تسجيل الدخول' },
  },
  TIMER: { texts: { label: text('Offer ends in', 'ينتهي العرض خلال') } },
  UPDATE_MOBILE_NUMBER_COMPONENT: {
    english: {
      enterYourOneTimeOTP: 'Enter the code',
      otpDescription: 'We sent a code to your registered mobile number and e-mail address',
    },
    arabic: {
      title: 'لم تضف رقم جوالك بعد',
      subTitle: 'للاستفادة من المزايا التالية، يرجى التأكد من تحديث رقم جوالك!',
      features: [
        'تتبّع طلبات المتجر والطلبات الإلكترونية',
        'إعادة جدولة التوصيل بسهولة',
        'تنزيل الفواتير',
        'نقاط مكافآت توفرا',
      ],
      addMobileNumber: 'أضف رقم الجوال',
      enterYourOneTimeOTP: 'أدخل رمز التحقق',
      otpDescription: 'أرسلنا رمز التحقق إلى رقم جوالك وبريدك الإلكتروني المسجلين',
      verify: 'تحقق',
      skip: 'تخطي',
    },
  },
  REVIEW_QUICKPOPUP: reviewPopup,
  NETCORE_EMAIL_MOBILE_NUMBER_POPUP: {
    english: {
      successMsg: 'Thank you for sharing your details',
    },
    arabic: {
      mobilePlaceholder: 'أدخل رقم جوالك هنا',
      emailPlaceholder: 'أدخل بريدك الإلكتروني هنا',
      submitBtnLabel: 'إرسال',
      successMsg: 'شكراً لمشاركة بياناتك',
      failureMsg: 'لم يتم الإرسال. يرجى المحاولة لاحقاً.',
    },
    texts: {
      title: text('10% off your first order', 'خصم 10% على طلبك الأول'),
      description: text(
        'Leave us your number and e-mail address, and we send you the code.',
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

export const categoryScreen: Screen = {
  CATEGORY_CONTENT: { config: { showOfferBadgeStrip: true } },
  TOP_SELLING_BRANDS: {
    config: {
      enableInApp: everywhere,
      brandLogos: [
        {
          menuTitle: { en: 'Living Room', ar: 'غرفة المعيشة' },
          categoryTitle: { en: 'Brands we love', ar: 'علامات تجارية نحبها' },
          countriesEnabled: ['ae', 'bh', 'qa', 'om'],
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
  MAIN: { texts: { ideasLabel: text('Ideas', 'أفكار') } },
  REEL: {
    arabic: {
      collectionsLabel: 'المجموعة',
      addAllToTheCartLabel: 'أضف الكل إلى السلة',
      successMessage: 'تمت إضافة المنتجات بنجاح',
      partialMessage: 'تمت إضافة {added} من أصل {total} من المنتجات',
      errorMessage: 'حدث خطأ ما',
    },
  },
};

/** One that a shipment passes on its way. */
const station = (orderNo: number, label: string) => ({
  orderNo,
  label,
  label_en: label,
  label_ar: label,
});

export const generalConfigs: Screen = {
  CART: {
    english: { removeCartLabel: 'Item removed from your cart' },
    arabic: { removeCartLabel: 'تمت إزالة المنتج من السلة' },
  },
  CHOOSE_LOCATION_BOTTOM_STRIP: {
    arabic: {
      addLocationLabel: 'أضف موقعك لمعرفة وقت التوصيل بدقة',
      selectAreaLabel: 'اختر منطقتك',
    },
    config: { showStrip: true },
  },
  TRACK_ORDER: {
    arabic: {
      labels: {
        order_created: station(0, 'قيد المعالجة'),
        confirmed: station(1, 'تم تحديد الموعد'),
        start_trip: station(2, 'في الطريق إليك'),
        delivered: station(3, 'تم التوصيل'),
      },
      cncLabels: {
        order_created: station(0, 'قيد المعالجة'),
        delivered: station(1, 'تم التسليم'),
      },
      headerLabel:
        'شحنتك {shipmentSerialNo} من {totalShipments} رقم {orderNumber}: {currentStatus}',
      headerLabelWithoutShipmentNumber: 'شحنتك رقم {orderNumber}: {currentStatus} ',
      storeOrderHeader: 'شحنتك رقم {referenceNumber}: {currentStatus}',
      footerLabel: 'الوصول المتوقع {deliveryDate} - {deliveryTimeSlot}',
      clickHere: 'عرض التفاصيل',
      deliveryUpdateLabel:
        '<div style="font-size:12px;text-align:center">آخر تحديث: <span style="color:#50C0A8;font-weight:600">{currentStatus}</span> في {deliveryDate}<br/></div>',
      rescheduleLabel: 'إعادة الجدولة',
      liveTrackLabel: 'تتبّع مباشر',
    },
  },
  ENQUIRY_FORM: {
    english: {
      subHeader: 'Leave your details below and we will call you back right away',
    },
    arabic: {
      header: 'تحدث إلينا',
      subHeader: 'اترك بياناتك أدناه وسنعاود الاتصال بك فوراً',
      phFirstName: 'الاسم الأول',
      phLastName: 'اسم العائلة',
      phEmail: 'البريد الإلكتروني',
      phMobile: 'الجوال',
      phComments: 'ملاحظات',
      selectYourNearestStore: 'اختر أقرب متجر إليك',
      Submit: 'إرسال',
      writeYourCommentsHere: 'اكتب ملاحظاتك هنا',
      pleaseChooseAStore: 'يرجى اختيار متجر',
      submitSuccess: 'تم الإرسال بنجاح',
      submitError: 'حدث خطأ ما',
    },
  },
};
