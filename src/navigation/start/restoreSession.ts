import { countryList } from '#/core/constants/countries';
import {
  COUNTRY_CODE,
  DEVICE_LANGUAGE,
  GUEST_USER_SHIPPING_ADDRESS,
  PERSISTED_SLICES,
  LANGUAGE,
  REFERRAL_CODE,
  VL_ONLINE_AUTH_TOKEN,
  VL_ONLINE_GUEST_TOKEN,
  VL_ONLINE_PWA_GUEST_TOKEN,
  VL_ONLINE_USER_TOKEN,
} from '#/core/constants/storageKeys';
import { logError } from '#/core/report';
import { applyPaymentOrder } from '#/core/settings/remoteConfig';
import type { StorageKey } from '#/core/storage';
import { store } from '#/core/store';
import {
  isLanguage,
  setCountry,
  setGuestToken,
  setLanguage,
  setOldUserToken,
  setPWAGuestToken,
  setReferralCode,
  setUserToken,
} from '#/core/store/auth';
import { removeCartLoader } from '#/core/store/checkout';
import { setCurrentGuestAddress } from '#/core/store/general';
import { setCartAnalyticsData } from '#/core/store/persistableData';
import { parseJsonWithoutNulls } from '#/platform/json';
import { localisation } from '#/platform/localisation';

import { isReferralCode } from '../links/referral';

/** Restores the language, country and tokens. Returns whether a country was stored. */
export async function restoreSession(): Promise<boolean> {
  await syncDeviceLanguage().catch(logError);
  const language = (await readStored(LANGUAGE)) ?? '';
  store.dispatch(setLanguage(isLanguage(language) ? language : deviceLanguage));

  // Earlier versions stored a URL prefix, "ae/en/", and supported more countries.
  const [code] = (await readStored(COUNTRY_CODE))?.split('/') ?? [];
  const country = countryList.find(({ isoCode }) => isoCode === code)?.isoCode;
  if (country) store.dispatch(setCountry(country));
  applyPaymentOrder('ae');

  await restoreTokens();
  restoreTrackData().catch(logError);
  const referralCode = await readStored(REFERRAL_CODE);
  store.dispatch(
    setReferralCode(referralCode && isReferralCode(referralCode) ? referralCode : null),
  );
  return Boolean(country);
}

const deviceLanguage = localisation.language === 'ar' ? 'ar' : 'en';

/**
 * Phones have a language setting for each app. A change there overrides the language selected in
 * the app.
 */
async function syncDeviceLanguage() {
  const previousLanguage = await DEVICE_LANGUAGE.get();
  if (previousLanguage === deviceLanguage) return;
  if (previousLanguage) await LANGUAGE.set(deviceLanguage);
  await DEVICE_LANGUAGE.set(deviceLanguage);
}

async function restoreTokens() {
  // After signing in, the guest token is needed until the guest cart is merged.
  const guest = await readStored(VL_ONLINE_GUEST_TOKEN);
  if (guest) store.dispatch(setGuestToken(guest));
  const customer = await readStored(VL_ONLINE_AUTH_TOKEN);
  if (customer) store.dispatch(setUserToken(customer));
  if (!guest && !customer) store.dispatch(removeCartLoader());
  const address = await readStored(GUEST_USER_SHIPPING_ADDRESS);
  if (address) store.dispatch(setCurrentGuestAddress(address));

  const earlierCustomer = await readStored(VL_ONLINE_USER_TOKEN);
  const earlierGuest = await readStored(VL_ONLINE_PWA_GUEST_TOKEN);
  if (earlierCustomer) store.dispatch(setOldUserToken(earlierCustomer));
  else if (earlierGuest) store.dispatch(setPWAGuestToken(earlierGuest));
}

async function restoreTrackData() {
  const { persistableData } = (await PERSISTED_SLICES.get()) ?? {};
  if (!persistableData) return;
  const { trackData } = parseJsonWithoutNulls(persistableData) as { trackData: unknown[] };
  store.dispatch(setCartAnalyticsData(trackData));
}

/** The app must also open if the storage fails. */
const readStored = <Value>(key: StorageKey<Value>) => key.get().catch(logError);
