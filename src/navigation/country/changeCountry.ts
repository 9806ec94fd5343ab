import type { CountryRecord } from '#/core/constants/countries';
import { COUNTRY_CODE } from '#/core/constants/storageKeys';
import { logError } from '#/core/report';
import { applyPaymentOrder } from '#/core/settings/remoteConfig';
import { clearStorageFor } from '#/core/storage';
import { store } from '#/core/store';
import { setCountry, setPWAGuestToken } from '#/core/store/auth';
import { setCurrentGuestAddress } from '#/core/store/general';
import { getHomePage, getScreensAndSettings } from '#/services/content';
import { clearCurrentCartData } from '#/services/session';

/**
 * Changes the store country. Clears guest data only after the country has been stored, so a failed
 * change doesn’t lose the cart.
 */
export async function changeCountry({ isoCode: country, pageId }: CountryRecord) {
  await COUNTRY_CODE.set(country);
  clearGuestData();
  store.dispatch(setCountry(country));

  const { language } = store.getState().auth;
  void getHomePage({ pageId, language });
  void getScreensAndSettings({ language, country });
  applyPaymentOrder('ae');
}

function clearGuestData() {
  clearStorageFor('country').catch(logError);
  store.dispatch(setCurrentGuestAddress({}));
  store.dispatch(setPWAGuestToken(null));
  if (!store.getState().auth.authToken) clearCurrentCartData();
}
