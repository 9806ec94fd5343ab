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
  ['a deferred deep link is stored until the app is open', 'ramadan', true],
  ['a deferred referral link only stores its code', 'coupon_promo_lina', false],
])('%s', async (_case, adGroup, isLinkStored) => {
  const deferredLink = `https://shop.com/ae/en/landing/offers?adj_adgroup=${adGroup}`;
  deferredLinks(shop).push({ campaign: 'spring', deferredLink });
  store.dispatch(setReferralCode(null));

  startServices();
  await new Promise((resolve) => setTimeout(resolve, 100));

  const link = await DEEP_LINK_URL_IF_NO_COUNTRY_SELECTED.get();
  await DEEP_LINK_URL_IF_NO_COUNTRY_SELECTED.remove();
  expect(link).toBe(isLinkStored ? deferredLink : undefined);
  expect(store.getState().auth.referralCode).toBe(isLinkStored ? null : adGroup);
  expect(await ATTRIBUTION_VALUE_KEY.get()).toMatchObject({
    campaign: 'spring',
  });
});
