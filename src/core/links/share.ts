import { AppIdentity } from '#/core/config/app';
import { env } from '#/core/config/env';

/** Tells the attribution service where a shared link came from and that it opens the app. */
export const shareLinkQuery = [
  `adj_t=${env.SHARE_LINK_TRACKER}`,
  `adj_deep_link=${encodeURIComponent(`${AppIdentity.name}://`)}`,
].join('&');
