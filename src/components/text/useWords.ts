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
  },
  ar: {
    back: 'رجوع',
    close: 'إغلاق',
    loading: 'جارٍ التحميل',
    code: 'الرمز',
    showText: 'إظهار النص',
    hideText: 'إخفاء النص',
    tryAgain: 'حاول مرة أخرى',
  },
};

/** Words of the controls that bring none of their own; some are only heard. */
export const useWords = () =>
  useAppSelector(({ auth }) => (auth.language === 'ar' ? words.ar : words.en));
