import { CLICK_AND_COLLECT_RECEIVER_INFO_GAVE as RECEIVER } from '#/core/constants/storageKeys';
import type { Address } from '#/core/records/address';
import type { CartOutput } from '#/core/records/cart';
import type { UserProfile } from '#/core/records/customer';
import type { ClickAndCollectReceiver } from '#/core/records/stores';
import { type Navigator, registerNavigator } from '#/core/routes';
import { type Sheets, registerSheetHost } from '#/core/sheets';
import { store } from '#/core/store';
import { setLogout, setUserProfile, setUserToken } from '#/core/store/auth';
import { setCartData } from '#/core/store/checkout';
import { setCurrentGuestAddress } from '#/core/store/general';

import { onCheckout } from './toCheckout';

jest.mock('#/core/analytics', () => ({ onCheckOutLogEvent: jest.fn() }));

const [navigate, openSheet] = [jest.fn(), jest.fn()];
registerNavigator({ navigate } as unknown as Navigator);
registerSheetHost(openSheet);

const complete = {
  firstName: 'Huda',
  lastName: 'Saif',
  telephone: '551234567',
  address1: 'Corniche 1',
  address2: 'Near the park',
  flatNo: '12',
  city: 'Dubai',
  region: 'Dubai',
  country: 'ae',
  countryCode: '+971',
  latitude: 25.1,
  longitude: 55.2,
  mapData: '{}',
  plusCode: '7HQQ+22',
  addressType: 'home',
} as Address;

const signIn = (address: object[]) => {
  store.dispatch(setUserToken('token'));
  store.dispatch(setUserProfile({ _id: 'huda', address } as UserProfile));
};

beforeEach(() => {
  jest.clearAllMocks();
  store.dispatch(setLogout());
  store.dispatch(setCurrentGuestAddress({}));
});

describe('a guest proceeds', () => {
  const location = { ...complete, flatNo: '' };

  test.each<[string, Address, unknown[]]>([
    ['to checkout with a complete address', complete, ['Checkout']],
    [
      'to the address form with only a location',
      location,
      ['AddressInput', { isEditAddress: true, item: location }],
    ],
  ])('%s', async (_case, address, destination) => {
    store.dispatch(setCurrentGuestAddress(address));
    await onCheckout();
    expect(navigate.mock.calls).toEqual([destination]);
    expect(openSheet).not.toHaveBeenCalled();
  });

  test.each([{}, { latitude: 25.1 }])('to signing in with only %j', async (address) => {
    store.dispatch(setCurrentGuestAddress(address));
    await onCheckout();
    expect(navigate).not.toHaveBeenCalled();
    const [sheet, params] = openSheet.mock.calls[0] as ['signIn', Sheets['signIn'] & object];
    expect([sheet, params.isFromProceedToCheckout]).toEqual(['signIn', true]);

    signIn([complete]);
    params.afterSignIn?.({ token: 'token' });
    expect(navigate.mock.calls).toEqual([['Checkout']]);
  });
});

test('click & collect proceeds to checkout on the device where the store was chosen, otherwise to the stores', async () => {
  store.dispatch(setCartData({ deliveryMethod: { code: 'clickandcollect' } } as CartOutput));
  await onCheckout();
  await RECEIVER.set({ firstName: 'Huda' } as ClickAndCollectReceiver);
  await onCheckout();
  expect(navigate.mock.calls).toEqual([['ClickAndCollect'], ['Checkout']]);
});

test.each<[string, object[], string]>([
  ['with an address', [complete], 'Checkout'],
  ['without an address', [], 'AddressInput'],
])('a customer %s proceeds to the right screen', async (_case, addresses, route) => {
  signIn(addresses);
  await onCheckout();
  expect(navigate.mock.calls.map(([name]) => name)).toEqual([route]);
});
