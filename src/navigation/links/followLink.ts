import { env } from '#/core/config/env';
import { redactLink } from '#/core/links';
import { logError } from '#/core/report';
import { attribution } from '#/platform/attribution';

import { handleDeepLinking } from './handleDeepLinking';
import { startsWithUrl } from './parseDeepLink';
import { getReferralCode, storeReferralCode } from './referral';

/** Follows a link from outside. A friend's coupon only says who sent the shopper. */
export async function followLink(received: string) {
  try {
    const link = await getLongUrl(received);
    const sender = startsWithUrl(env.ATTRIBUTION_LINK_URL, link) && getReferralCode(received);
    if (sender) return await storeReferralCode(sender);

    handleDeepLinking(link);
    attribution.openedLink(redactLink(link));
  } catch (error) {
    logError(error, { link: redactLink(received) });
  }
}

/** Short links tell by a redirection where they lead. */
async function getLongUrl(link: string) {
  if (!startsWithUrl(env.SHORT_LINK_URL, link)) return link;
  const { status, url } = await fetch(link);
  if (status !== 200) throw new Error(`A short link answered ${status}`);
  return url;
}
