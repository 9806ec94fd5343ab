import { getLocales } from 'expo-localization';
import { I18nManager } from 'react-native';

/** In lower case. */
function getPreferredLocale() {
  const [preferred] = getLocales();
  return {
    language: preferred?.languageCode?.toLowerCase() ?? '',
    region: preferred?.regionCode?.toLowerCase() ?? '',
  };
}

const { language, region } = getPreferredLocale();

export const localisation = {
  /** The device language in lower case: "ar". */
  language,
  /** Whether the customer has changed the device language since the launch. iOS closes the app then. */
  hasLanguageChanged: () => getPreferredLocale().language !== language,
  region,

  /** Only changes when the app restarts. */
  isRightToLeft: I18nManager.isRTL,

  setRightToLeft(rightToLeft: boolean) {
    I18nManager.allowRTL(rightToLeft);
    I18nManager.forceRTL(rightToLeft);
  },
};
