import { findMobileByCountry } from '#/core/format/mobile';
import type { UserProfile } from '#/core/records/customer';
import { crashReports } from '#/platform/crashReports';
import { marketing } from '#/platform/marketing';
import { push } from '#/platform/push';

import type { GuestProfile } from './auth';

/** Identifies the customer in the marketing and push services. */
export function identifyCustomer(profile: UserProfile) {
  const country = profile.currentSelectedCountry ?? '';
  const provider = profile.authDetails?.provider ?? '';
  const tags = {
    FIRSTNAME: profile.firstName ?? '',
    LASTNAME: profile.lastName ?? '',
    EMAIL: profile.email ?? '',
    COUNTRY: country,
    LANGUAGE: profile.language ?? 'en',
    ISGUEST: 'no',
  };

  const savedMobile = findMobileByCountry(profile, country);
  const mobile = Number(savedMobile) > 0 ? savedMobile : undefined;
  if (mobile) push.addSms(mobile);

  if (profile.email) {
    marketing.login(profile.email);
    push.login(profile._id);
    push.addEmail(profile.email);
  }

  marketing.updateProfile({
    ...tags,
    // Inverted, but existing campaigns rely on it: 1 is an account with email and password.
    isSocialLogin: provider ? 0 : 1,
    socialLoginType: provider,
    ...(mobile && { MOBILE: mobile }),
  });
  push.addTags(tags);
}

export function identifyGuest({ telephone, ...guest }: GuestProfile) {
  const attributes = {
    COUNTRY: guest.country ?? '',
    LANGUAGE: guest.language ?? '',
    ISGUEST: 'yes',
    ...(guest.email && { EMAIL: guest.email }),
    ...(guest.firstName && { FIRSTNAME: guest.firstName }),
    ...(guest.lastName && { LASTNAME: guest.lastName }),
    ...(telephone && { MOBILE: telephone }),
  };
  marketing.updateProfile(attributes);
  push.addTags(attributes);
}

/** Further events must not be attributed to the previous customer. */
export function resetIdentity() {
  push.logout();
  marketing.logoutAndClearIdentity();
  crashReports.setUser(null);
}
