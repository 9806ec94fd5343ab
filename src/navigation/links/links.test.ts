import { renderHook, waitFor } from '@testing-library/react-native';

import { env } from '#/core/config/env';
import { DEEP_LINK_URL_IF_NO_COUNTRY_SELECTED, REFERRAL_CODE } from '#/core/constants/storageKeys';
import { type Navigator, registerNavigator } from '#/core/routes';
import { store } from '#/core/store';
import { setCountry, setLanguage, setUserToken } from '#/core/store/auth';
import { browser } from '#/platform/browser';
import { links } from '#/platform/links';
import { notifications } from '#/platform/notifications';
import { getScreensAndSettings } from '#/services/content';

import { testBackend } from '../../../backend/testing';
import { openShop } from '../start/openShop';
import { followLink } from './followLink';
import { findRule } from './linkTarget';
import { getNotificationLink } from './notificationLink';
import { parseDeepLink } from './parseDeepLink';
import { stopStoringLinks, storeDeepLinkData } from './storedLink';
import { useDeepLinks } from './useDeepLinks';

jest.mock('#/platform/browser', () => ({
  browser: { open: jest.fn(), close: jest.fn() },
}));

testBackend();

const push = jest.fn();
const navigate = jest.fn();
registerNavigator({ push, navigate, resetTo() {} } as unknown as Navigator);

beforeEach(async () => {
  jest.clearAllMocks();
  store.dispatch(setUserToken(''));
  store.dispatch(setCountry('ae'));
  store.dispatch(setLanguage('en'));
  await getScreensAndSettings({ language: 'en', country: 'ae' });
});

const site = 'https://www.shop.com/ae/en';

test.each([
  ['a product', `${site}/p/sofa-12345`, 'PDP', { urlKey: '/sofa-12345', via: 'universal_link' }],
  [
    'a product from a link with the app scheme',
    'dovuziroroz://app/ae/en/p/sofa-12345',
    'PDP',
    { urlKey: '/sofa-12345', via: 'deeplink' },
  ],
  [
    'a product from a link of another country',
    'https://www.shop.com/om/ar/p/sofa-12345',
    'PDP',
    { urlKey: '/sofa-12345' },
  ],
  [
    'a product from an ad, without the query of the attribution service',
    `${env.ATTRIBUTION_LINK_URL}ae/en/p/sofa-12345?adj_adgroup=summer`,
    'PDP',
    { urlKey: '/sofa-12345', via: 'deeplink' },
  ],
  [
    'a filtered product list',
    `${site}/c/living/sofas?ft_colour=grey`,
    'PLP',
    {
      plpCategoryId: '/living/sofas?ft_colour=grey',
      completeUrlObj: { query: { ft_colour: 'grey' } },
    },
  ],
  ['a landing page', `${site}/landing/summer/?gclid=1`, 'LandingPage', { pageId: 'summer' }],
  [
    'a product from a link with a fragment',
    `${site}/p/sofa-12345/#reviews`,
    'PDP',
    { urlKey: '/sofa-12345' },
  ],
  ['a landing page whose path contains "order"', `${site}/landing/preorder/x`, 'LandingPage', {}],
  [
    'an order from a receipt',
    `${site}/order/AB-1/?utm_source=sms`,
    'MyOrderDetails',
    { item: { referenceNo: 'AB-1' }, isStoreOrder: true },
  ],
  [
    'an order from the website',
    `${site}/orders/AB-1?utm_source=sms`,
    'MyOrderDetails',
    { item: { referenceNo: 'AB-1' }, isOnlineOrder: true },
  ],
  [
    'the scheduling of an installation',
    `${site}/order/scheduleInstallation?ref=AB-1`,
    'MY_ACCOUNT_WEB_VIEW',
    { url: `${env.BASE_URL}ae/en/order/scheduleInstallation?ref=AB-1` },
  ],
  [
    'order tracking for a guest',
    `${site}/my-account/orders`,
    'MY_ACCOUNT_WEB_VIEW',
    { url: `${env.BASE_URL}ae/en/track-order?isApp=1` },
  ],
])('opens %s', async (_case, link, screen, params) => {
  await followLink(link);
  expect(push.mock.calls).toEqual([[screen, expect.objectContaining(params)]]);
});

test('opens the order list for a signed-in customer', async () => {
  store.dispatch(setUserToken('bearer'));
  await followLink(`${site}/my-account/orders`);
  expect(push.mock.calls).toEqual([['MyOrders']]);
});

test.each([
  ['one reel', `${site}/reels?5f1a&utm_source=mail`, { id: '5f1a', fromDeepLink: true }],
  ['all reels', `${site}/reels/?utm_source=mail`, undefined],
])('opens %s', async (_case, link, params) => {
  await followLink(link);
  expect(navigate.mock.calls).toEqual([['Ideas Screen', params]]);
});

test.each([
  ['a page of the website', `${site}/stores`, `${env.BASE_URL}ae/en/stores?isApp=1`],
  [
    'the password reset page',
    `${env.BASE_URL}reset-password?key=1`,
    `${env.BASE_URL}reset-password?key=1`,
  ],
  [
    'the password reset page, if its link is older than the app’s website',
    `${new URL(env.BASE_URL).origin}/ae/en/reset-password?key=1`,
    `${env.BASE_URL}ae/en/reset-password?key=1`,
  ],
  [
    'a payment on the website in the browser',
    `${site}/order/success?token=1`,
    `${site}/order/success?token=1`,
  ],
  [
    'nothing for a password reset link to another site',
    'https://shop.com.evil.test/reset-password?key=1',
    undefined,
  ],
  ['nothing for the home page', site, undefined],
])('shows %s', async (_case, link, page) => {
  await followLink(link);
  expect(jest.mocked(browser.open).mock.calls.map(([address]) => address)).toEqual(
    page ? [page] : [],
  );
  expect(push).not.toHaveBeenCalled();
});

test('a link opens its screen even if an open web page can’t be closed', async () => {
  jest.mocked(browser.close).mockReturnValueOnce(new Promise(() => {}));
  await followLink(`${site}/p/sofa-12345`);
  expect(push).toHaveBeenCalledTimes(1);
});

test('purchases are attributed to the campaign of the latest link', async () => {
  const getTrackData = () => store.getState().analytic.trackData;
  await followLink(`${site}/p/sofa-12345?utm_source=mail&utm_campaign=spring`);
  expect(getTrackData()).toEqual({
    utm_source: 'mail',
    utm_campaign: 'spring',
    source: 'Direct',
    target: 'PDP',
  });
  await followLink(`${site}/p/sofa-12345?utm_medium=mail`);
  expect(getTrackData()).toEqual({ source: 'Direct', target: 'PDP' });
});

test.each([
  ['coupon_promo_x', 'coupon_promo_x'],
  // Not allowed in a request header.
  ['coupon_promo_%D8%B9', undefined],
])(
  'a referral link with the code "%s" stores %s, and only opens its product from a notification',
  async (code, storedCode) => {
    await REFERRAL_CODE.remove();
    const link = `${env.ATTRIBUTION_LINK_URL}ae/en/p/sofa-12345?adj_adgroup=${code}`;
    await followLink(link);
    expect(await REFERRAL_CODE.get()).toBe(storedCode);
    expect(push).not.toHaveBeenCalled();
    await followLink(link, { isPushNotification: true });
    expect(push).toHaveBeenCalledWith('PDP', expect.objectContaining({ urlKey: '/sofa-12345' }));
  },
);

test.each([
  [200, 1],
  [404, 0],
])('a short link with status %i opens %i screens', async (status, screens) => {
  globalThis.fetch = async () => ({ status, url: `${site}/p/sofa-12345` }) as Response;
  await followLink(`${env.SHORT_LINK_URL}sofa`);
  expect(push).toHaveBeenCalledTimes(screens);
});

test('short links are expanded in notifications and deferred deep links, too', async () => {
  globalThis.fetch = async () => ({ status: 200, url: `${site}/p/sofa-12345` }) as Response;
  const link = `${env.SHORT_LINK_URL}sofa`;
  jest.spyOn(links, 'getInitialLink').mockResolvedValue(null);
  jest.spyOn(notifications, 'addTapListener').mockImplementationOnce((onTap) => {
    onTap({ url: link });
    return () => {};
  });
  await DEEP_LINK_URL_IF_NO_COUNTRY_SELECTED.set(link);
  renderHook(useDeepLinks);
  await waitFor(() => expect(push).toHaveBeenCalledTimes(2));
  const sources = push.mock.calls.map(([, { via }]) => via);
  expect(sources.sort()).toEqual(['push_notification', 'universal_link']);
});

test.each(['/sale/$', '/sale$'])('the rule %s matches a link with a trailing slash', (exp) => {
  const rule = { exp, to: 'PLP' };
  expect(findRule([rule], parseDeepLink(`${site}/sale/?utm_source=mail`))).toBe(rule);
});

test('a launch link is followed only once, even if the tabs are mounted again', async () => {
  const getInitialLink = jest.spyOn(links, 'getInitialLink');
  getInitialLink.mockResolvedValue(`${site}/p/sofa-12345`);
  await DEEP_LINK_URL_IF_NO_COUNTRY_SELECTED.set(`${site}/p/sofa-12345`);
  renderHook(useDeepLinks).unmount();
  await waitFor(() => expect(push).toHaveBeenCalled());

  await DEEP_LINK_URL_IF_NO_COUNTRY_SELECTED.set(`${site}/landing/summer`);
  renderHook(useDeepLinks);
  await waitFor(() => expect(push).toHaveBeenCalledTimes(2));
  expect(push.mock.calls.map(([screen]) => screen)).toEqual(['PDP', 'LandingPage']);
  expect(await DEEP_LINK_URL_IF_NO_COUNTRY_SELECTED.get()).toBeUndefined();

  // On Android, the app keeps running after its window has closed.
  await openShop();
  renderHook(useDeepLinks);
  await waitFor(() => expect(push).toHaveBeenCalledTimes(3));
});

test('a deferred deep link opens even if it arrives late, but not after the customer has left the first screen', async () => {
  jest.spyOn(links, 'getInitialLink').mockResolvedValue(null);
  renderHook(useDeepLinks);
  await storeDeepLinkData(`${site}/landing/summer`);
  await waitFor(() => expect(push).toHaveBeenCalledTimes(1));

  stopStoringLinks();
  await storeDeepLinkData(`${site}/landing/winter`);
  expect(await DEEP_LINK_URL_IF_NO_COUNTRY_SELECTED.get()).toBeUndefined();
});

test.each([
  ['the marketing service', { smtPayload: { deeplink: 'app://x' } }],
  ['the marketing service on Android', { smtPayload: '{"deeplink":"app://x"}' }],
  ['our own service', { payload: { deeplink: 'app://x' } }],
  ['the push service', { url: 'app://x' }],
])('finds the link in a notification from %s', (_case, data) =>
  expect(getNotificationLink(data)).toBe('app://x'),
);
