/** Phones use expo-localization, which asks a browser for much more than this and is slow there. */
const preferred = new Intl.Locale(navigator.language || 'en');
const { language } = preferred;

const chosenDirection = localStorage.getItem('direction') ?? (language === 'ar' ? 'rtl' : 'ltr');
const isRightToLeft = chosenDirection === 'rtl';

document.documentElement.dir = isRightToLeft ? 'rtl' : 'ltr';
// Of the app's two languages; screen readers choose their voice by it.
document.documentElement.lang = isRightToLeft ? 'ar' : 'en';

export const localisation = {
  language,
  region: preferred.region?.toLowerCase() ?? '',

  isRightToLeft,

  setRightToLeft(rightToLeft: boolean) {
    localStorage.setItem('direction', rightToLeft ? 'rtl' : 'ltr');
  },
};
