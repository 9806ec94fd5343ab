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

interface Tap {
  product: Pick<ProductListItem, 'ads' | 'id' | 'sku'>;
  /** The product's place in its list. */
  position?: number;
}

/** Tells of a tap on a sponsored product: once in 24 hours, whatever came of the first call. */
export async function logAdsClick({ product, position = 0 }: Tap) {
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
      bidAmount: ads.bidAmount ?? 0,
      userId: userProfile?._id ?? '',
      adsPosition: position,
      deviceInfo: `country:${country}||language:${language}||OS:${device.os}||platformVersion:||appVersion:${device.appVersion}||device:MobileApp`,
    };
    await AdsPlatformGraphqlClient.request(LOG_CLICK, { input });
  }, logError);
}

/** The advert that led to a product within 24 hours: it goes along into the cart. */
export async function getRecentAdClick(sku: string) {
  const clicks = recentClicks(await REPORTED_AD_CLICKS.get());
  const click = clicks.find((each) => each.sku === sku);
  if (!click) return {};
  const { campaignId, sellerId, targetId } = click;
  return { campaignId, sellerId, targetId };
}

/** Whether the product was not tapped in the last 24 hours. Then the tap is remembered. */
async function isFirstClick(click: AdClick) {
  let isFirst = false;
  await REPORTED_AD_CLICKS.update((kept) => {
    const clicks = recentClicks(kept);
    isFirst = !clicks.some(({ sku }) => sku === click.sku);
    return isFirst ? [...clicks, click] : clicks;
  });
  return isFirst;
}

const DAY_MS = 24 * 60 * 60 * 1000;

const recentClicks = (clicks: AdClick[] = []) =>
  clicks.filter(({ cAt }) => Date.parse(cAt) >= Date.now() - DAY_MS);
