import type { CountryRecord } from '#/core/constants/countries';
import {
  CLICK_AND_COLLECT_RECEIVER_INFO_GAVE,
  COUNTRY_CODE,
  GUEST_USER_SHIPPING_ADDRESS,
  VL_ONLINE_GUEST_EMAIL,
} from '#/core/constants/storageKeys';
import { logError } from '#/core/report';
import { applyPaymentOrder } from '#/core/settings/remoteConfig';
import { store } from '#/core/store';
import { setCountry, setPWAGuestToken } from '#/core/store/auth';
import { setCurrentGuestAddress } from '#/core/store/general';
import { deviceStore } from '#/platform/deviceStore';
import { getHomePage, getScreensAndSettings } from '#/services/content';
import { clearCurrentCartData } from '#/services/session';

/**
 * Moves the shop to another country. What a guest had in the last one goes, but only once the new
 * one is written down: a cart is not lost for a change that fails.
 */
export async function changeCountry({ isoCode: country, pageId }: CountryRecord) {
  await deviceStore.set(COUNTRY_CODE, country);
  forgetGuest();
  store.dispatch(setCountry(country));

  const { language } = store.getState().auth;
  void getHomePage({ pageId, language });
  void getScreensAndSettings({ language, country });
  applyPaymentOrder('ae');
}

function forgetGuest() {
  for (const key of [
    GUEST_USER_SHIPPING_ADDRESS,
    VL_ONLINE_GUEST_EMAIL,
    CLICK_AND_COLLECT_RECEIVER_INFO_GAVE,
  ]) {
    deviceStore.remove(key).catch(logError);
  }
  store.dispatch(setCurrentGuestAddress({}));
  store.dispatch(setPWAGuestToken(null));
  if (!store.getState().auth.authToken) clearCurrentCartData();
}
