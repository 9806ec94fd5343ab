import { getLocales } from 'expo-localization';
import { I18nManager } from 'react-native';

const [preferred] = getLocales();

export const localisation = {
  /** The device language in lower case: "ar". */
  language: preferred?.languageCode?.toLowerCase() ?? '',
  region: preferred?.regionCode?.toLowerCase() ?? '',

  /** Only changes when the app restarts. */
  isRightToLeft: I18nManager.isRTL,

  setRightToLeft(rightToLeft: boolean) {
    I18nManager.allowRTL(rightToLeft);
    I18nManager.forceRTL(rightToLeft);
  },
};
