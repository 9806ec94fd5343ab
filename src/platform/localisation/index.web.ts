import { getLocales } from 'expo-localization';

const [preferred] = getLocales();
const language = preferred?.languageCode?.toLowerCase() ?? '';
const chosenDirection = localStorage.getItem('direction') ?? (language === 'ar' ? 'rtl' : 'ltr');
const isRightToLeft = chosenDirection === 'rtl';

document.documentElement.dir = isRightToLeft ? 'rtl' : 'ltr';

export const localisation = {
  language,
  region: preferred?.regionCode?.toLowerCase() ?? '',

  isRightToLeft,

  setRightToLeft(rightToLeft: boolean) {
    localStorage.setItem('direction', rightToLeft ? 'rtl' : 'ltr');
  },
};
