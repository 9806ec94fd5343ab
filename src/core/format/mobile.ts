import type { UserProfile } from '#/core/records/customer';

/** The customer's mobile number in one store country. */
export function findMobileByCountry(
  profile: Partial<UserProfile> | null | undefined,
  country: string | undefined,
): string | undefined {
  const entry = profile?.country?.find(({ code }) => code === country);
  return entry?.data?.basicInfo?.mobile ?? undefined;
}
