import {
  ATTRIBUTION_VALUE_KEY,
  DEEP_LINK_URL_IF_NO_COUNTRY_SELECTED,
} from '#/core/constants/storageKeys';
import { store } from '#/core/store';
import { setReferralCode } from '#/core/store/auth';

import { deferredLinks } from '../../../backend/shop/collectedEvents';
import { testBackend } from '../../../backend/testing';
import { startServices } from './startServices';

const { shop } = testBackend();

test.each([
  ['an advert leads to its page once the shop is open', 'ramadan', true],
  ['the coupon of a friend only says who sent the shopper', 'coupon_promo_lina', false],
])('%s', async (_case, group, isKept) => {
  const deferredLink = `https://shop.com/ae/en/landing/offers?adj_adgroup=${group}`;
  deferredLinks(shop).push({ campaign: 'spring', deferredLink });
  store.dispatch(setReferralCode(null));

  startServices();
  await new Promise((resolve) => setTimeout(resolve, 100));

  const link = await DEEP_LINK_URL_IF_NO_COUNTRY_SELECTED.get();
  await DEEP_LINK_URL_IF_NO_COUNTRY_SELECTED.remove();
  expect(link).toBe(isKept ? deferredLink : undefined);
  expect(store.getState().auth.referralCode).toBe(isKept ? null : group);
  expect(await ATTRIBUTION_VALUE_KEY.get()).toMatchObject({
    campaign: 'spring',
  });
});
