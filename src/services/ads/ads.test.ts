import { REPORTED_AD_CLICKS } from '#/core/constants/storageKeys';
import type { ProductListItem } from '#/core/records/listing';
import { store } from '#/core/store';
import { setCountry, setLanguage } from '#/core/store/auth';

import { device } from '#/platform/device';
import { deviceStore } from '#/platform/deviceStore';

import { collectedEvents } from '../../../backend/shop/collectedEvents';
import { testBackend } from '../../../backend/testing';
import { logAdsClick, logAdsImpressions, getRecentAdClick } from '.';

const backend = testBackend();
const getEvents = () => collectedEvents(backend.shop).get('ads') ?? [];

const campaign = { campaignId: 'c1', targetId: 't1', sellerId: 's1' };
const sofa = { id: 'P1', sku: 'SOFA', ads: { ...campaign, bidAmount: '0.5' } } as ProductListItem;

test('sponsored products are reported when their page has loaded', async () => {
  await logAdsImpressions([{ ...sofa, ads: null }]);
  expect(getEvents()).toEqual([]);
  await logAdsImpressions([sofa, { ...sofa, ads: null }]);
  await logAdsImpressions([sofa]);
  const impression = { type: 'impression', ...campaign, sku: 'SOFA' };
  expect(getEvents()).toMatchObject([impression, impression]);
});

test('a click on a sponsored product is reported once in 24 hours', async () => {
  store.dispatch(setCountry('bh'));
  store.dispatch(setLanguage('ar'));
  await deviceStore.set(REPORTED_AD_CLICKS.name, 'damaged');
  await Promise.all([logAdsClick({ product: sofa, position: 3 }), logAdsClick({ product: sofa })]);
  expect(getEvents()).toMatchObject([
    {
      ...campaign,
      sku: 'SOFA',
      bidAmount: 0.5,
      userId: '',
      adsPosition: 3,
      deviceInfo: `country:bh||language:ar||OS:ios||platformVersion:||appVersion:${device.appVersion}||device:MobileApp`,
    },
  ]);
  expect(await getRecentAdClick('SOFA')).toEqual(campaign);
  expect(await getRecentAdClick('BED')).toEqual({});

  const tomorrow = Date.now() + 24.5 * 60 * 60 * 1000;
  jest.spyOn(Date, 'now').mockReturnValue(tomorrow);
  expect(await getRecentAdClick('SOFA')).toEqual({});
  await logAdsClick({ product: sofa });
  expect(getEvents()).toHaveLength(2);
  jest.restoreAllMocks();
});
