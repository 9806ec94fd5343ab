/*
 * Checks the text that `getOrderComments` builds: in full for a home delivery, and just the
 * shipping method for gift cards and pickup. The first test calls it twice, and the second call
 * relies on the language and attribution stored before the first.
 */
import { ATTRIBUTION_VALUE_KEY } from '#/core/constants/storageKeys';
import { store } from '#/core/store';
import { setLanguage } from '#/core/store/auth';
import { setScreenSettings } from '#/core/store/screen';
import { device } from '#/platform/device';

import { getOrderComments } from '.';

const component = {
  componentName: 'Checkout Place Order Component',
  componentData: {},
  config: { enableAdjustAttributionFunction: true },
};
const attribution = { adid: 'a1', trackerName: 'Organic', campaign: 'Eid', clickLabel: '' };

/**
 * The earlier entries are the same for both calls. The space after the colon in three labels is
 * part of the format.
 */
const expectedComments = (lastEntries: string) =>
  [
    'paymentCode:tap||country:ae||language:ar||previousOrders:t1,t2||shippingMethod:homedelivery',
    `OS:ios||PlatformVersion:${device.osVersion}||Device:phone`,
    `BuildNumber: 1||AppVersion: ${device.appVersion}||DeviceId: ${device.model}`,
    lastEntries,
  ].join('||');

test('order comments list device and attribution, and leave out unreadable values', async () => {
  store.dispatch(setLanguage('ar'));
  await ATTRIBUTION_VALUE_KEY.set(attribution);
  const order = { previousOrdersNumbers: ['t1', 't2'], selectedPaymentItem: { code: 'tap' } };
  // The attribution is already stored here, but its entries stay empty until the screen settings
  // enable it.
  expect(await getOrderComments(order)).toBe(
    expectedComments('dUID:test-device||adid:||trackerName:||campaign:||clickLabel:'),
  );

  const items = [{ screenName: 'Checkout Screen', componentsCollection: { items: [component] } }];
  store.dispatch(setScreenSettings({ screensCollection: { items } }));
  // Makes a single read fail. Its entry must come out empty without affecting the others.
  jest.spyOn(device, 'uniqueId').mockRejectedValueOnce(new Error('Not allowed'));
  expect(await getOrderComments(order)).toBe(
    expectedComments('dUID:||adid:a1||trackerName:Organic||campaign:Eid||clickLabel:'),
  );
});

// Pickup takes precedence when both flags are set.
test.each([
  [{ isGiftCard: true }, 'giftcard'],
  [{ isGiftCard: true, isClickAndCollect: true }, 'click_and_collect'],
])('the shipping method of %j is %s', async (order, method) => {
  expect(await getOrderComments(order)).toContain(`||shippingMethod:${method}||`);
});
