export const plp = {
  'PLP Data': {
    sponsoredLabel: 'إعلان',
    noProductFound: 'لا توجد منتجات!',
    weAreSorry: 'نأسف',
    productNotFound: 'لا شيء يطابق هذا البحث. جرّب عوامل تصفية أقل أو كلمة أخرى.',
    backToHomeBtnLabel: 'العودة إلى الرئيسية',
  },
  'PLP Filter And Sort Bar': {
    sortTitle: 'ترتيب',
    filterTitle: 'تصفية',
    cancelLabel: 'إلغاء',
    resetBtnLabel: 'إعادة تعيين',
    applyBtnLabel: 'تطبيق',
    itemsLabel: 'منتج|منتجان|منتجات|منتجاً',
  },
  PLP_OFFER_TIMER: {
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
  'Selected plp product': {
    button: 'أضف إلى السلة',
    YouSaved: 'وفّرت',
    outOfStock: 'نفدت الكمية',
    viewDetails: 'عرض التفاصيل',
  },
};

export const search = {
  'Search Data': {
    recentlySearch: 'عمليات البحث الأخيرة',
    trendingSearchTitle: 'الأكثر بحثاً',
  },
};

export const wishlist = {
  'Wishlist Data': {
    wishListLabel: 'المفضلة ({num_of_items})',
    emptyWishListLabel: 'المفضلة فارغة',
    productsMoved: 'أُضيفت المنتجات إلى السلة',
    wishlistAddedSuccess: 'تمت الإضافة إلى المفضلة',
    scanText: 'امسح الباركود أو رمز الاستجابة السريعة',
    scanSubText: 'منتجات مسحتها مؤخراً',
    productMoved: 'نُقل المنتج إلى السلة',
    removeAllBtnLabel: 'إزالة الكل',
    moveAllToCartBtnLabel: 'نقل الكل إلى السلة',
    moveToCartBtnLabel: 'نقل إلى السلة',
    emptyScreenMsgTitle: 'لم تحفظ شيئاً بعد',
    emptyScreenMsgDesc: 'اضغط على القلب بجانب ما يعجبك لتجده هنا لاحقاً.',
    continueShoppingBtnLabel: 'متابعة التسوق',
  },
};
