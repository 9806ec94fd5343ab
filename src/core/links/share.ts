import { AppIdentity } from '#/core/config/app';
import { env } from '#/core/config/env';

/** Query of shared links: the attribution tracker, and the deep link that opens the app. */
export const shareLinkQuery = [
  `adj_t=${env.SHARE_LINK_TRACKER}`,
  `adj_deep_link=${encodeURIComponent(`${AppIdentity.name}://`)}`,
].join('&');
