import type { UserProfile } from '#/core/records/customer';

export const mergeProfile = (response: UserProfile, current?: UserProfile): UserProfile =>
  withRetainedFields(withoutPlaceholders(response), current);

/** The customer service’s placeholder for a missing mobile number. */
const NO_NUMBER = '000000000';

const withoutPlaceholders = (profile: UserProfile): UserProfile => ({
  ...profile,
  country:
    profile.country?.map((entry) =>
      entry.data?.basicInfo?.mobile === NO_NUMBER
        ? { ...entry, data: { ...entry.data, basicInfo: { mobile: null } } }
        : entry,
    ) ?? null,
});

/** Mutation responses lack the loyalty membership and the sign-in provider, so they are retained. */
function withRetainedFields(profile: UserProfile, current?: UserProfile): UserProfile {
  if (profile._id !== current?._id || profile.authDetails !== undefined) return profile;
  return {
    ...profile,
    authDetails: current.authDetails,
    country:
      profile.country?.map(({ code, data }) => {
        const { tovra } = current.country?.find((entry) => entry.code === code)?.data ?? {};
        return { code, data: data && { tovra, ...data } };
      }) ?? null,
  };
}
