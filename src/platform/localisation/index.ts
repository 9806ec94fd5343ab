import { getLocales } from 'expo-localization';
import { I18nManager } from 'react-native';

const [preferred] = getLocales();

export const localisation = {
  /** What the shopper set the device to, in lower case: "ar", "ae". */
  language: preferred?.languageCode?.toLowerCase() ?? '',
  region: preferred?.regionCode?.toLowerCase() ?? '',

  /** Fixed for a run: a change shows after the next start. */
  isRightToLeft: I18nManager.isRTL,

  setRightToLeft(rightToLeft: boolean) {
    I18nManager.allowRTL(rightToLeft);
    I18nManager.forceRTL(rightToLeft);
  },
};
