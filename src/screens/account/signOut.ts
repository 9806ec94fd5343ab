import { Analytics_Events, flushAnalytics } from '#/core/analytics';
import { EVENT_NAME_SIGN_OUT } from '#/core/constants/events';
import { findMobileByCountry } from '#/core/format/mobile';
import { errorToast, logError } from '#/core/report';
import { store } from '#/core/store';
import { waitAtMost } from '#/core/wait';
import { device } from '#/platform/device';
import { signOutCustomer } from '#/services/session';

export async function signOut() {
  try {
    // Reported first, because the event needs the customer’s profile.
    reportSignOut();
    await waitAtMost(1000, flushAnalytics());
    await signOutCustomer();
  } catch (error) {
    errorToast();
    logError(error);
  }
}

function reportSignOut() {
  const { country, language, userProfile } = store.getState().auth;
  Analytics_Events({
    eventName: EVENT_NAME_SIGN_OUT,
    params: {
      COUNTRY: country.toUpperCase(),
      EMAIL: userProfile?.email ?? '',
      FIRSTNAME: userProfile?.firstName ?? '',
      LASTNAME: userProfile?.lastName ?? '',
      ISSOCIALLOGIN: userProfile?.authDetails?.isSocial ? 1 : 0,
      LANGUAGE: language.toUpperCase(),
      MOBILE: findMobileByCountry(userProfile, userProfile?.currentSelectedCountry) ?? '',
      PLATFORM: device.os,
    },
  });
}
