import { env } from '#/core/config/env';
import { openUrl, redactLink } from '#/core/links';
import { logError } from '#/core/report';
import { waitAtMost } from '#/core/wait';
import { attribution } from '#/platform/attribution';
import { browser } from '#/platform/browser';
import { isPaymentReturn } from '#/platform/links';

import { handleDeepLinking } from './handleDeepLinking';
import { startsWithUrl } from './parseDeepLink';
import { getReferralCode, storeReferralCode } from './referral';

/**
 * Follows a link from outside the app. Referral links only store their code, unless they’re from a
 * notification, which always opens its link.
 */
export async function followLink(receivedLink: string, { isPushNotification = false } = {}) {
  try {
    // On iPhones, the in-app browser would cover the new screen, and can’t open a page while it closes.
    await waitAtMost(1000, browser.close());
    // From a payment on the website, which has to be completed in the browser.
    if (isPaymentReturn(receivedLink)) return void openUrl(receivedLink);

    const link = await getLongUrl(receivedLink);
    const isReferral = !isPushNotification && startsWithUrl(env.ATTRIBUTION_LINK_URL, link);
    const referralCode = isReferral && getReferralCode(receivedLink);
    if (referralCode) return await storeReferralCode(referralCode);

    handleDeepLinking(link, isPushNotification);
    if (!isPushNotification) attribution.openedLink(redactLink(link));
  } catch (error) {
    logError(error, { link: redactLink(receivedLink) });
  }
}

/** Short links redirect to the full link. */
export async function getLongUrl(link: string) {
  if (!startsWithUrl(env.SHORT_LINK_URL, link)) return link;
  const { status, url } = await fetch(link);
  if (status !== 200) throw new Error(`Short link failed with status ${status}`);
  return url;
}
