import { Analytics_Events } from '#/core/analytics';
import { env } from '#/core/config/env';
import { EVENT_NAME_PDP_SHARE } from '#/core/constants/events';
import { shareLinkQuery } from '#/core/links';
import type { ProductDetail } from '#/core/records/catalogue';
import { logError } from '#/core/report';
import { store } from '#/core/store';
import { sharePage, type ShareResult } from '#/platform/share';

/** Shares a link to the product on the website. */
export async function shareProduct(
  { _id, name }: ProductDetail,
  urlKey: string,
): Promise<ShareResult | undefined> {
  try {
    const result = await sharePage({ title: name ?? '', link: getShareLink(urlKey) });
    Analytics_Events({
      eventName: EVENT_NAME_PDP_SHARE,
      params: { item_id: _id, method: 'universal', content_type: 'url' },
    });
    return result;
  } catch (error) {
    logError(error);
    return undefined;
  }
}

function getShareLink(urlKey: string) {
  const { country, language, remoteConfig } = store.getState().auth;
  const { baseUrl = env.BASE_URL, queryParams = shareLinkQuery } =
    remoteConfig.pdpShareSettings ?? {};
  return `${baseUrl}${country}/${language}/p/${urlKey}?${queryParams}`;
}
