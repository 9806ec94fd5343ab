import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import { type CountryCode, getCountryData } from '#/core/constants/countries';
import type { UserProfile } from '#/core/records/customer';
import type { RemoteConfig } from '#/core/records/remoteConfig';

import { builtInRemoteConfig } from './builtInRemoteConfig';
import { mergeProfile } from './profile';

export type Language = 'en' | 'ar';

/** A guest’s details for the marketing and push services. */
export interface GuestProfile {
  email?: string;
  country?: string;
  language?: string;
  firstName?: string;
  lastName?: string;
  telephone?: string;
}

export interface AuthState {
  /** Incremented when the customer or country changes, to detect stale responses. */
  session: number;
  /** The signed-in customer’s bearer token. */
  authToken?: string;
  /** The guest’s cart id. */
  guestToken?: string;
  /** The guest’s cart after sign-in, until `setGuestToken()` confirms that it has been merged. */
  guestCartToMerge?: string;
  isGuest: boolean;
  /** A service rejected the token, and the customer hasn’t signed in again yet. */
  isSessionExpired?: boolean;
  userProfile?: UserProfile;
  emailOrMobileEntered: string;

  country: CountryCode;
  currency?: string;
  language: Language;

  remoteConfig: RemoteConfig;
  referralCode: string | null;
  appInstanceId?: string;
  userCurrentLatitude: number | null;
  userCurrentLongitude: number | null;

  /** Tokens stored by earlier versions of the app. */
  userToken?: string;
  pwaGuestToken?: string;
}

const initialState: AuthState = {
  session: 0,
  authToken: '',
  guestToken: '',
  isGuest: true,
  emailOrMobileEntered: '',
  country: 'ae',
  language: 'en',
  remoteConfig: builtInRemoteConfig,
  referralCode: null,
  appInstanceId: '',
  userCurrentLatitude: null,
  userCurrentLongitude: null,
  userToken: '',
  pwaGuestToken: '',
};

const slice = createSlice({
  name: 'auth',
  initialState,
  reducers: {
    setUserToken(state, { payload }: PayloadAction<string>) {
      if (payload !== (state.authToken ?? '')) state.session += 1;
      state.authToken = payload;
      state.isGuest = !payload;
      if (!payload) return;
      delete state.isSessionExpired;
      if (state.guestToken) state.guestCartToMerge = state.guestToken;
      delete state.guestToken;
    },
    setGuestToken(state, { payload }: PayloadAction<string | null | undefined>) {
      if (payload) {
        state.guestToken = payload;
      } else {
        delete state.guestToken;
        delete state.guestCartToMerge;
      }
    },
    setUserProfile(state, { payload }: PayloadAction<UserProfile>) {
      state.userProfile = {
        ...mergeProfile(payload, state.userProfile),
        currentSelectedCountry: payload.currentSelectedCountry ?? state.country,
        language: payload.language ?? state.language,
      };
    },
    /** Doesn’t change the state, only triggers `identifyGuest`. */
    setGuestUserProfile(_state, _guest: PayloadAction<GuestProfile>) {},
    setLogout(state) {
      const unmergedCart = state.authToken && (state.guestCartToMerge || state.guestToken);
      state.session += 1;
      state.isGuest = true;
      delete state.authToken;
      delete state.isSessionExpired;
      delete state.guestCartToMerge;
      // A guest cart that hasn’t been merged yet belongs to the guest again.
      if (unmergedCart) state.guestToken = unmergedCart;
      else delete state.guestToken;
      delete state.userProfile;
      state.emailOrMobileEntered = '';
    },
    sessionExpired(state) {
      state.isSessionExpired = true;
    },
    setEmailOrMobileField(state, { payload }: PayloadAction<string>) {
      state.emailOrMobileEntered = payload;
    },

    setCountry(state, { payload }: PayloadAction<CountryCode>) {
      if (!payload) return;
      if (payload !== state.country) state.session += 1;
      state.country = payload;
      state.currency = getCountryData({ country: payload })?.currency ?? 'AED';
    },
    setLanguage(state, { payload }: PayloadAction<string>) {
      if (isLanguage(payload)) state.language = payload;
    },

    setRemoteConfig(state, { payload }: PayloadAction<RemoteConfig>) {
      // Without an order, there would be no payment methods after a change of country.
      const paymentMethodOrder =
        payload.paymentMethodOrder ?? state.remoteConfig.paymentMethodOrder;
      state.remoteConfig = { ...payload, paymentMethodOrder };
    },
    setReferralCode(state, { payload }: PayloadAction<string | null>) {
      state.referralCode = payload;
    },
    setAppInstanceId(state, { payload }: PayloadAction<string>) {
      if (payload) state.appInstanceId = payload;
      else delete state.appInstanceId;
    },
    setUserCurrentLocation(
      state,
      { payload }: PayloadAction<{ latitude?: number | null; longitude?: number | null }>,
    ) {
      state.userCurrentLatitude = payload.latitude ?? null;
      state.userCurrentLongitude = payload.longitude ?? null;
    },

    setOldUserToken(state, { payload }: PayloadAction<string>) {
      state.userToken = payload;
      if (payload) delete state.pwaGuestToken;
    },
    setPWAGuestToken(state, { payload }: PayloadAction<string | null | undefined>) {
      if (payload) state.pwaGuestToken = payload;
      else delete state.pwaGuestToken;
    },
  },
});

export const isLanguage = (text: string): text is Language => text === 'en' || text === 'ar';

/** The customer’s data for the store country, or for the first country that has any. */
export const getCustomerCountryData = ({ userProfile, country }: AuthState) =>
  userProfile?.country?.find(({ code }) => code === country) ?? userProfile?.country?.[0];

export const auth = slice.reducer;
export const {
  setUserToken,
  setGuestToken,
  setUserProfile,
  setGuestUserProfile,
  setLogout,
  sessionExpired,
  setEmailOrMobileField,
  setCountry,
  setLanguage,
  setRemoteConfig,
  setReferralCode,
  setAppInstanceId,
  setUserCurrentLocation,
  setOldUserToken,
  setPWAGuestToken,
} = slice.actions;
