import type { Middleware, PayloadAction } from '@reduxjs/toolkit';

import { SCREEN_NAME_HOME } from '#/core/constants/screens';
import {
  COUNTRY_CODE,
  GUEST_USER_SHIPPING_ADDRESS,
  PERSISTED_SLICES,
  LANGUAGE,
  REMOTE_CONFIG,
  SCREEN_SETTINGS,
  USER_PROFILE,
  VL_ONLINE_GUEST_TOKEN,
  VL_ONLINE_PWA_GUEST_TOKEN,
} from '#/core/constants/storageKeys';
import { logError } from '#/core/report/log';
import { clearStorageFor, type StorageKey } from '#/core/storage';
import { preferences } from '#/platform/preferences';
import { push } from '#/platform/push';

import {
  isLanguage,
  setCountry,
  setGuestToken,
  setGuestUserProfile,
  setLanguage,
  setLogout,
  setPWAGuestToken,
  setRemoteConfig,
  setUserProfile,
} from './auth';
import { resetIdentity, identifyCustomer, identifyGuest } from './identity';
import { setCartAnalyticsData } from './persistableData';
import { setScreenSettings } from './screen';

import type { RootState } from '.';

type State = Pick<RootState, 'auth' | 'general'>;
type Effect<Payload> = (payload: Payload, state: State) => void;

/** Side effects of actions, such as persisting values. They run in the background and never dispatch. */
const effectsByAction = new Map([
  on(setCountry, (country) => {
    if (country) persist(COUNTRY_CODE, country);
  }),
  on(setLanguage, (language) => {
    if (!isLanguage(language)) return;
    persist(LANGUAGE, language);
    preferences.set(LANGUAGE.name, language);
    push.setLanguage(language);
  }),
  on(setGuestToken, (token) => persist(VL_ONLINE_GUEST_TOKEN, token)),
  on(setPWAGuestToken, (token) => persist(VL_ONLINE_PWA_GUEST_TOKEN, token)),
  on(setUserProfile, ({ updateAnalytics }, { auth: { userProfile } }) => {
    if (!updateAnalytics || !userProfile) return;
    persist(USER_PROFILE, userProfile);
    identifyCustomer(userProfile);
  }),
  on(setGuestUserProfile, identifyGuest),
  on(setLogout, (_payload, { auth, general: { currentGuestAddress: address } }) => {
    write(() => clearStorageFor('customer'));
    persist(VL_ONLINE_GUEST_TOKEN, auth.guestToken);
    persist(GUEST_USER_SHIPPING_ADDRESS, address.latitude ? address : null);
    resetIdentity();
  }),
  on(setRemoteConfig, (config) => persist(REMOTE_CONFIG, config)),
  on(setCartAnalyticsData, (trackData) =>
    persist(PERSISTED_SLICES, { persistableData: JSON.stringify({ trackData }) }),
  ),
  on(setScreenSettings, (settings) => {
    const home = settings?.screensCollection?.items?.find(
      (screen) => screen.screenName === SCREEN_NAME_HOME,
    );
    if (settings && home?.componentsCollection) persist(SCREEN_SETTINGS, settings);
  }),
]);

export const effects: Middleware<object, State> = (api) => (next) => (action) => {
  const result = next(action);
  const { type, payload } = action as PayloadAction<unknown>;
  try {
    effectsByAction.get(type)?.(payload, api.getState());
  } catch (error) {
    logError(error);
  }
  return result;
};

function on<Payload>(
  action: { type: string; match: (action: unknown) => action is PayloadAction<Payload> },
  effect: Effect<Payload>,
): [string, Effect<unknown>] {
  return [action.type, effect as Effect<unknown>];
}

/** Persists a value, or removes it if it’s empty. */
const persist = <Value>(key: StorageKey<Value>, value: Value | null | undefined) =>
  write(() => (value ? key.set(value) : key.remove()));

let isPersistingDisabled = false;

function write(operation: () => Promise<unknown>) {
  // Failures can be ignored: the Redux store remains the source of truth until the app restarts.
  if (!isPersistingDisabled) operation().catch(() => {});
}

/** Dispatches values that were just read from storage, without writing them back. */
export function withoutPersisting(dispatchAll: () => void) {
  isPersistingDisabled = true;
  try {
    dispatchAll();
  } finally {
    isPersistingDisabled = false;
  }
}
