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
import { setCurrentGuestAddress } from '#/core/store/general';
import { setCartAnalyticsData } from '#/core/store/persistableData';
import { parseJsonWithoutNulls } from '#/platform/json';
import { localisation } from '#/platform/localisation';

import { isReferralCode } from '../links/referral';

/** Brings back who shops here, and where. Tells whether a country was ever chosen. */
export async function restoreSession(): Promise<boolean> {
  await followDevice().catch(logError);
  const language = (await kept(LANGUAGE)) ?? '';
  store.dispatch(setLanguage(isLanguage(language) ? language : deviceLanguage));

  // Earlier apps kept the beginning of a web address, "ae/en/", and had shops in more countries.
  const [code] = (await kept(COUNTRY_CODE))?.split('/') ?? [];
  const country = countryList.find(({ isoCode }) => isoCode === code)?.isoCode;
  if (country) store.dispatch(setCountry(country));
  applyPaymentOrder('ae');

  await restoreTokens();
  restoreTrail().catch(logError);
  const sender = await kept(REFERRAL_CODE);
  store.dispatch(setReferralCode(sender && isReferralCode(sender) ? sender : null));
  return Boolean(country);
}

const deviceLanguage = localisation.language === 'ar' ? 'ar' : 'en';

/** A phone has a language for each app: one that was changed there since counts as chosen here. */
async function followDevice() {
  const before = await DEVICE_LANGUAGE.get();
  if (before === deviceLanguage) return;
  if (before) await LANGUAGE.set(deviceLanguage);
  await DEVICE_LANGUAGE.set(deviceLanguage);
}

async function restoreTokens() {
  // A customer who has just signed in may still have to take over the guest's cart.
  const guest = await kept(VL_ONLINE_GUEST_TOKEN);
  if (guest) store.dispatch(setGuestToken(guest));
  const customer = await kept(VL_ONLINE_AUTH_TOKEN);
  if (customer) store.dispatch(setUserToken(customer));
  const address = await kept(GUEST_USER_SHIPPING_ADDRESS);
  if (address) store.dispatch(setCurrentGuestAddress(address));

  const earlierCustomer = await kept(VL_ONLINE_USER_TOKEN);
  const earlierGuest = await kept(VL_ONLINE_PWA_GUEST_TOKEN);
  if (earlierCustomer) store.dispatch(setOldUserToken(earlierCustomer));
  else if (earlierGuest) store.dispatch(setPWAGuestToken(earlierGuest));
}

async function restoreTrail() {
  const { persistableData } = (await PERSISTED_SLICES.get()) ?? {};
  if (!persistableData) return;
  const { trackData } = parseJsonWithoutNulls(persistableData) as { trackData: unknown[] };
  store.dispatch(setCartAnalyticsData(trackData));
}

/** The shop opens also when the device does not tell. */
const kept = <Value>(key: StorageKey<Value>) => key.get().catch(logError);
