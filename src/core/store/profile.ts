import type { UserProfile } from '#/core/records/customer';

/** The profile that an answer brings, with what is known of the same customer already. */
export const mergeProfile = (response: UserProfile, current?: UserProfile): UserProfile =>
  withKnownParts(withRealNumbers(response), current);

/** What the customer service writes for customers who gave no number. */
const NO_NUMBER = '000000000';

const withRealNumbers = (profile: UserProfile): UserProfile => ({
  ...profile,
  country:
    profile.country?.map((entry) =>
      entry.data?.basicInfo?.mobile === NO_NUMBER
        ? { ...entry, data: { ...entry.data, basicInfo: { mobile: null } } }
        : entry,
    ) ?? null,
});

/**
 * The answer to a change tells neither the memberships nor how the customer signs in: what is
 * known of them stays.
 */
function withKnownParts(profile: UserProfile, known?: UserProfile): UserProfile {
  if (profile._id !== known?._id) return profile;
  return {
    ...profile,
    authDetails: profile.authDetails === undefined ? known.authDetails : profile.authDetails,
    country:
      profile.country?.map(({ code, data }) => {
        const { tovra } = known.country?.find((entry) => entry.code === code)?.data ?? {};
        return { code, data: data && { tovra, ...data } };
      }) ?? null,
  };
}
