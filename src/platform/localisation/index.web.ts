import { getLocales } from 'expo-localization';

const [preferred] = getLocales();
const isRightToLeft = localStorage.getItem('direction') === 'rtl';

document.documentElement.dir = isRightToLeft ? 'rtl' : 'ltr';

export const localisation = {
  language: preferred?.languageCode?.toLowerCase() ?? '',
  region: preferred?.regionCode?.toLowerCase() ?? '',

  isRightToLeft,

  setRightToLeft(rightToLeft: boolean) {
    localStorage.setItem('direction', rightToLeft ? 'rtl' : 'ltr');
  },
};
