import { useAppSelector } from '#/core/store';

const words = {
  en: {
    back: 'Back',
    close: 'Close',
    loading: 'Loading',
    code: 'Code',
    showText: 'Show text',
    hideText: 'Hide text',
  },
  ar: {
    back: 'رجوع',
    close: 'إغلاق',
    loading: 'جارٍ التحميل',
    code: 'الرمز',
    showText: 'إظهار النص',
    hideText: 'إخفاء النص',
  },
};

/** What screen readers say of the controls that show no text. */
export const useWords = () =>
  useAppSelector(({ auth }) => (auth.language === 'ar' ? words.ar : words.en));
