import { findMobileByCountry } from '#/core/format/mobile';
import type { UserProfile } from '#/core/records/customer';
import { crashReports } from '#/platform/crashReports';
import { marketing } from '#/platform/marketing';
import { push } from '#/platform/push';

import type { GuestProfile } from './auth';

/** Tells the marketing and push services which customer is shopping. */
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

  const known = findMobileByCountry(profile, country);
  const mobile = Number(known) > 0 ? known : undefined;
  if (mobile) push.addSms(mobile);

  if (profile.email) {
    marketing.login(profile.email);
    push.login(profile._id);
    push.addEmail(profile.email);
  }

  marketing.updateProfile({
    ...tags,
    // This reads the wrong way round, but campaigns rely on it: 1 is an account of the shop's own.
    isSocialLogin: provider ? 0 : 1,
    socialLoginType: provider,
    ...(mobile && { MOBILE: mobile }),
  });
  push.addTags(tags);
}

export function identifyGuest({ telephone, ...guest }: GuestProfile) {
  const known = {
    COUNTRY: guest.country ?? '',
    LANGUAGE: guest.language ?? '',
    ISGUEST: 'yes',
    ...(guest.email && { EMAIL: guest.email }),
    ...(guest.firstName && { FIRSTNAME: guest.firstName }),
    ...(guest.lastName && { LASTNAME: guest.lastName }),
    ...(telephone && { MOBILE: telephone }),
  };
  marketing.updateProfile(known);
  push.addTags(known);
}

/** What a guest tells from now on is not the customer's. */
export function resetIdentity() {
  push.logout();
  marketing.logoutAndClearIdentity();
  crashReports.setUser(null);
}
