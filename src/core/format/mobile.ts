import type { UserProfile } from '#/core/records/customer';

/** The customer's mobile number in one store country. */
export function findMobileByCountry(
  profile: Partial<UserProfile> | null | undefined,
  country: string | undefined,
): string | undefined {
  const entry = profile?.country?.find(({ code }) => code === country);
  return entry?.data?.basicInfo?.mobile ?? undefined;
}

/** What the customer service writes for customers who gave no number. */
const NO_NUMBER = '000000000';

export const isMobile = (mobile: string | null | undefined): mobile is string =>
  Boolean(mobile) && mobile !== NO_NUMBER;
