import { store } from '#/core/store';
import { setReferralCode } from '#/core/store/auth';
import { deviceStore } from '#/platform/deviceStore';

import { adverts } from '../../../backend/shop/collected';
import { testBackend } from '../../../backend/testing';
import { startServices } from './services';

const { shop } = testBackend();

test.each([
  ['an advert leads to its page once the shop is open', 'ramadan', true],
  ['the coupon of a friend only says who sent the shopper', 'coupon_promo_lina', false],
])('%s', async (_case, group, isKept) => {
  const deferredLink = `https://shop.com/ae/en/landing/offers?adj_adgroup=${group}`;
  adverts(shop).push({ campaign: 'spring', deferredLink });
  store.dispatch(setReferralCode(null));

  startServices();
  await new Promise((resolve) => setTimeout(resolve, 100));

  const link = await deviceStore.get('@deep_link_url_if_country_not_selected');
  await deviceStore.remove('@deep_link_url_if_country_not_selected');
  expect(link).toBe(isKept ? deferredLink : null);
  expect(store.getState().auth.referralCode).toBe(isKept ? null : group);
  expect(JSON.parse((await deviceStore.get('ADJUST_ATTRIBUTION_VALUE')) ?? '')).toMatchObject({
    campaign: 'spring',
  });
});
