import { useAppSelector } from '#/core/store';

const words = {
  en: {
    back: 'Back',
    close: 'Close',
    loading: 'Loading',
    code: 'Code',
    showText: 'Show text',
    hideText: 'Hide text',
    tryAgain: 'Try again',
    offer: 'Offer',
    wishlist: 'Wishlist',
    addToWishlist: 'Add to wishlist',
    removeFromWishlist: 'Remove from wishlist',
    cart: 'Cart',
    search: 'Search',
    requestCallBack: 'Request a call back',
  },
  ar: {
    back: 'رجوع',
    close: 'إغلاق',
    loading: 'جارٍ التحميل',
    code: 'الرمز',
    showText: 'إظهار النص',
    hideText: 'إخفاء النص',
    tryAgain: 'حاول مرة أخرى',
    offer: 'عرض',
    wishlist: 'المفضلة',
    addToWishlist: 'أضف إلى المفضلة',
    removeFromWishlist: 'أزل من المفضلة',
    cart: 'السلة',
    search: 'البحث',
    requestCallBack: 'اطلب معاودة الاتصال',
  },
};

/** Words of the controls that bring none of their own; some are only heard. */
export const useWords = () =>
  useAppSelector(({ auth }) => (auth.language === 'ar' ? words.ar : words.en));
