import { getLocales } from 'expo-localization';
import { I18nManager } from 'react-native';

const getLanguage = () => getLocales()[0]?.languageCode?.toLowerCase() ?? '';
const language = getLanguage();

export const localisation = {
  /** The device language in lower case: "ar". */
  language,
  /** Whether the customer has changed the device language since the launch. iOS closes the app then. */
  hasLanguageChanged: () => getLanguage() !== language,

  region: getLocales()[0]?.regionCode?.toLowerCase() ?? '',

  /** Only changes when the app restarts. */
  isRightToLeft: I18nManager.isRTL,

  setRightToLeft(rightToLeft: boolean) {
    I18nManager.allowRTL(rightToLeft);
    I18nManager.forceRTL(rightToLeft);
  },
};
