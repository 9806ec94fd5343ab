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
    oneMore: 'One more',
    oneLess: 'One less',
    enlarge: 'Enlarge the picture',
    playVideo: 'Play the video',
    turnSoundOn: 'Turn the sound on',
    turnSoundOff: 'Turn the sound off',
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
    oneMore: 'زيادة واحد',
    oneLess: 'إنقاص واحد',
    enlarge: 'تكبير الصورة',
    playVideo: 'تشغيل الفيديو',
    turnSoundOn: 'تشغيل الصوت',
    turnSoundOff: 'كتم الصوت',
  },
};

/** Words of the controls that bring none of their own; some are only heard. */
export const useWords = () =>
  useAppSelector(({ auth }) => (auth.language === 'ar' ? words.ar : words.en));
