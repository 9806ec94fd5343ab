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

/** What actions do outside of the store. Nothing waits for it, and none of it dispatches. */
const effectsByAction = new Map([
  on(setCountry, (country) => {
    if (country) keep(COUNTRY_CODE, country);
  }),
  on(setLanguage, (language) => {
    if (!isLanguage(language)) return;
    keep(LANGUAGE, language);
    preferences.set(LANGUAGE.name, language);
    push.setLanguage(language);
  }),
  on(setGuestToken, (token) => keep(VL_ONLINE_GUEST_TOKEN, token)),
  on(setPWAGuestToken, (token) => keep(VL_ONLINE_PWA_GUEST_TOKEN, token)),
  on(setUserProfile, ({ updateAnalytics }, { auth: { userProfile } }) => {
    if (!updateAnalytics || !userProfile) return;
    keep(USER_PROFILE, userProfile);
    identifyCustomer(userProfile);
  }),
  on(setGuestUserProfile, identifyGuest),
  on(setLogout, (_nothing, { auth, general: { currentGuestAddress: place } }) => {
    write(() => clearStorageFor('customer'));
    keep(VL_ONLINE_GUEST_TOKEN, auth.guestToken);
    keep(GUEST_USER_SHIPPING_ADDRESS, place.latitude ? place : null);
    resetIdentity();
  }),
  on(setRemoteConfig, (config) => keep(REMOTE_CONFIG, config)),
  on(setCartAnalyticsData, (trackData) =>
    keep(PERSISTED_SLICES, { persistableData: JSON.stringify({ trackData }) }),
  ),
  on(setScreenSettings, (settings) => {
    const home = settings?.screensCollection?.items?.find(
      (screen) => screen.screenName === SCREEN_NAME_HOME,
    );
    if (settings && home?.componentsCollection) keep(SCREEN_SETTINGS, settings);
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

/** Saves a value on the device, or deletes the saved one when there is none. */
const keep = <Value>(key: StorageKey<Value>, value: Value | null | undefined) =>
  write(() => (value ? key.set(value) : key.remove()));

let isSavedAlready = false;

function write(work: () => Promise<unknown>) {
  // This run reads the store: it does not need what could not be saved.
  if (!isSavedAlready) work().catch(() => {});
}

/** For actions that only repeat what the device has already: nothing newer there is overwritten. */
export function withoutPersisting(dispatchAll: () => void) {
  isSavedAlready = true;
  try {
    dispatchAll();
  } finally {
    isSavedAlready = false;
  }
}
