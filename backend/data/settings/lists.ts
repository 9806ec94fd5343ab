import { finishes } from '../finishes';
import { text } from '../text';
import { everywhere, onPhones } from './screen';
import type { Screen } from './screen';

const sort = (en: string, ar: string, key: string, order: string) => ({
  label: text(en, ar),
  value: { key, order },
});

/** A swatch for each colour, by its name in both languages. */
const swatches = Object.fromEntries(
  Object.values(finishes)
    .toReversed()
    .flatMap(({ colour, hex }) => [
      [colour.en, hex],
      [colour.ar, hex],
    ]),
);

const scanner = { ae: onPhones, bh: onPhones, qa: onPhones, om: onPhones };

export const plp: Screen = {
  LOCATION_SELECTION_STRIP: {},
  'Top Sliding Filter': {},
  'PLP Data': {
    arabic: { sponsoredLabel: 'إعلان', noProductFound: 'لا توجد منتجات!' },
    texts: {
      weAreSorry: text('We are sorry', 'نأسف'),
      productNotFound: text(
        'Nothing fits this search. Try fewer filters or another word.',
        'لا شيء يطابق هذا البحث. جرّب عوامل تصفية أقل أو كلمة أخرى.',
      ),
      backToHomeBtnLabel: text('Back to home', 'العودة إلى الرئيسية'),
      MultiSizeLabel: text('Sizes', 'مقاس|مقاسان|مقاسات|مقاساً'),
      MultiSizeLabelOne: text('Size', 'مقاس'),
      MultiColorLabel: text('Colours', 'لون|لونان|ألوان|لوناً'),
      MultiColorLabelOne: text('Colour', 'لون'),
    },
    config: {
      isEnableSponsoredProducts: true,
      carouselEnabledV2: true,
      carouselEnabledByDefault: true,
      ramLimit: 3,
      enableYouSaved: everywhere,
    },
  },
  'PLP Filter And Sort Bar': {
    texts: {
      sortTitle: text('Sort', 'ترتيب'),
      filterTitle: text('Filter', 'تصفية'),
      sortOptions: [
        sort('Recommended', 'المقترحة', 'position', 'asc'),
        sort('Price: low to high', 'السعر: من الأقل إلى الأعلى', 'price', 'asc'),
        sort('Price: high to low', 'السعر: من الأعلى إلى الأقل', 'price', 'desc'),
        sort('Biggest discount', 'أكبر خصم', 'discount', 'desc'),
        sort('New in', 'وصل حديثاً', 'newest', 'desc'),
      ],
      cancelLabel: text('Cancel', 'إلغاء'),
      resetBtnLabel: text('Reset', 'إعادة تعيين'),
      applyBtnLabel: text('APPLY', 'تطبيق'),
      itemsLabel: text('item|items', 'منتج|منتجان|منتجات|منتجاً'),
      colors: swatches,
    },
  },
  PLP_OFFER_TIMER: {
    // Short enough for small phones.
    english: {
      hour: 'Hr',
      hours: 'Hrs',
      minute: 'Min',
      minutes: 'Min',
      second: 'Sec',
      seconds: 'Sec',
    },
    arabic: {
      saleStarts: 'يبدأ التخفيض خلال',
      saleEndsIn: 'ينتهي التخفيض خلال',
      saleExpired: 'انتهى العرض',
      day: 'يوم',
      days: 'يوم',
      hour: 'ساعة',
      hours: 'ساعة',
      minute: 'دقيقة',
      minutes: 'دقيقة',
      second: 'ثانية',
      seconds: 'ثانية',
    },
    config: { enableTimer: everywhere },
  },
  'Selected plp product': {
    arabic: {
      button: 'أضف إلى السلة',
      YouSaved: 'وفّرت',
      outOfStock: 'نفدت الكمية',
      viewDetails: 'عرض التفاصيل',
    },
    config: { showSelectedplpProductInsidePlpDataV2: true },
  },
};

export const search: Screen = {
  'Search Data': {
    arabic: { recentlySearch: 'عمليات البحث الأخيرة', trendingSearchTitle: 'الأكثر بحثاً' },
    texts: {
      SearchPlaceholderTitle: text('What are you looking for?', 'عمّ تبحث؟'),
    },
    config: {
      showScanButton: scanner,
    },
  },
};

export const wishlist: Screen = {
  'Wishlist Data': {
    arabic: {
      wishListLabel: 'المفضلة ({num_of_items})',
      emptyWishListLabel: 'المفضلة فارغة',
      productsMoved: 'أُضيفت المنتجات إلى السلة',
      wishlistAddedSuccess: 'تمت الإضافة إلى المفضلة',
      scanText: 'امسح الباركود أو رمز الاستجابة السريعة',
      scanSubText: 'منتجات مسحتها مؤخراً',
      productMoved: 'نُقل المنتج إلى السلة',
    },
    english: {
      wishListLabel: 'Wishlist ({num_of_items})',
      wishlistAddedSuccess: 'Added to your wishlist',
      productMoved: 'Moved to your cart',
      productsMoved: 'Everything is in your cart now',
    },
    texts: {
      removeAllBtnLabel: text('REMOVE ALL', 'إزالة الكل'),
      moveAllToCartBtnLabel: text('MOVE ALL TO CART', 'نقل الكل إلى السلة'),
      moveToCartBtnLabel: text('MOVE TO CART', 'نقل إلى السلة'),
      emptyScreenMsgTitle: text('Nothing saved yet', 'لم تحفظ شيئاً بعد'),
      emptyScreenMsgDesc: text(
        'Tap the heart on anything you like and find it here again.',
        'اضغط على القلب بجانب ما يعجبك لتجده هنا لاحقاً.',
      ),
      continueShoppingBtnLabel: text('CONTINUE SHOPPING', 'متابعة التسوق'),
    },
    config: { showScanProducts: scanner },
  },
};
