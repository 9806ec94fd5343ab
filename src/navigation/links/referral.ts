import { REFERRAL_CODE } from '#/core/constants/storageKeys';
import { logError } from '#/core/report';
import { store } from '#/core/store';
import { setReferralCode } from '#/core/store/auth';
import { productAnalytics } from '#/platform/productAnalytics';

/** Null when the link has no such parameter; a text that is no address throws. */
export const getQueryParam = (link: string, name: string) => new URL(link).searchParams.get(name);

/** A friend's coupon tells who sent the shopper; other adverts use the same field for themselves. */
export function getReferralCode(link: string) {
  const sender = getQueryParam(link, 'adj_adgroup');
  return sender?.includes('coupon_promo') ? sender : undefined;
}

/** The code goes out in a header with every request to the customer service. */
export const isReferralCode = (code: string) => /^[\w.-]{1,64}$/.test(code);

/** Keeps the code of whoever sent the shopper here; another text is ignored. */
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
