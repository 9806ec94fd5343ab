import { REFERRAL_CODE } from '#/core/constants/storageKeys';
import { logError } from '#/core/report';
import { store } from '#/core/store';
import { setReferralCode } from '#/core/store/auth';
import { productAnalytics } from '#/platform/productAnalytics';

/** Returns null if the param is missing, and throws if the link is no valid URL. */
export const getQueryParam = (link: string, name: string) => new URL(link).searchParams.get(name);

/** Referral links contain a coupon code in this field. Other ads use it for their own values. */
export function getReferralCode(link: string) {
  const code = getQueryParam(link, 'adj_adgroup');
  return code?.includes('coupon_promo') ? code : undefined;
}

/** The code is sent as a header of every request to the customer service. */
export const isReferralCode = (code: string) => /^[\w.-]{1,64}$/.test(code);

/** Stores a referral code. Invalid codes are ignored. */
export async function storeReferralCode(code: string) {
  try {
    productAnalytics.log('refferalcode_log_test', { code });
    if (!isReferralCode(code)) return;
    await REFERRAL_CODE.set(code);
    store.dispatch(setReferralCode(code));
  } catch (error) {
    logError(error);
  }
}
