/** expo-localization is slow in browsers, because it also determines many other preferences. */
const preferred = getPreferredLocale();
const { language } = preferred;

const direction = localStorage.getItem('direction') ?? (language === 'ar' ? 'rtl' : 'ltr');
const isRightToLeft = direction === 'rtl';

document.documentElement.dir = isRightToLeft ? 'rtl' : 'ltr';
// Screen readers select their voice by language.
document.documentElement.lang = isRightToLeft ? 'ar' : 'en';

export const localisation = {
  language,
  hasLanguageChanged: () => false,
  region: preferred.region?.toLowerCase() ?? '',

  isRightToLeft,

  setRightToLeft(rightToLeft: boolean) {
    localStorage.setItem('direction', rightToLeft ? 'rtl' : 'ltr');
  },
};

function getPreferredLocale() {
  try {
    return new Intl.Locale(navigator.language);
  } catch {
    // Some systems have no language, or an invalid one, such as "C".
    return new Intl.Locale('en');
  }
}
