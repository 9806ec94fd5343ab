import { REPORTED_AD_CLICKS } from '#/core/constants/storageKeys';
import { adsGraphql } from '#/core/graphql';
import type { AdClick, ProductListItem } from '#/core/records/listing';
import { logError } from '#/core/report';
import { store } from '#/core/store';
import { device } from '#/platform/device';

import { AdsPlatformGraphqlClient } from '../clients/ads';
import { toResult } from '../clients/result';

const LOG_CLICK = adsGraphql(`
  mutation LOG_CLICK($input: ClickInput!) {
    logClick(input: $input) { success }
  }
`);

interface AdClickParams {
  product: Pick<ProductListItem, 'ads' | 'id' | 'sku'>;
  /** The product’s position in its list. */
  position?: number;
}

/** Reports a click on a sponsored product, at most once in 24 hours, even if the request fails. */
export async function logAdsClick({ product, position = 0 }: AdClickParams) {
  const { ads } = product;
  if (!ads) return;
  const sku = product.sku || product.id;

  await toResult(async () => {
    if (!(await isFirstClick({ ...ads, cAt: new Date().toISOString(), sku }))) return;
    const { userProfile, country, language } = store.getState().auth;
    const input = {
      campaignId: ads.campaignId,
      sellerId: ads.sellerId,
      targetId: ads.targetId,
      sku,
      bidAmount: Number(ads.bidAmount) || 0,
      userId: userProfile?._id ?? '',
      adsPosition: position,
      deviceInfo: `country:${country}||language:${language}||OS:${device.os}||platformVersion:||appVersion:${device.appVersion}||device:MobileApp`,
    };
    await AdsPlatformGraphqlClient.request(LOG_CLICK, { input });
  }, logError);
}

/**
 * The ad that was clicked for a product in the last 24 hours. The cart item is attributed to it.
 */
export async function getRecentAdClick(sku: string) {
  const clicks = recentClicks(await REPORTED_AD_CLICKS.get());
  const click = clicks.find((each) => each.sku === sku);
  if (!click) return {};
  const { campaignId, sellerId, targetId } = click;
  return { campaignId, sellerId, targetId };
}

/** Saves the click, unless the product was already clicked in the last 24 hours. */
async function isFirstClick(click: AdClick) {
  let isFirst = false;
  await REPORTED_AD_CLICKS.update((saved) => {
    const clicks = recentClicks(saved);
    isFirst = !clicks.some(({ sku }) => sku === click.sku);
    return isFirst ? [...clicks, click] : clicks;
  });
  return isFirst;
}

const DAY_MS = 24 * 60 * 60 * 1000;

const recentClicks = (clicks: AdClick[] = []) =>
  clicks.filter(({ cAt }) => Date.parse(cAt) >= Date.now() - DAY_MS);
