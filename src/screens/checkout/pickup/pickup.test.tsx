import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import MapView from 'react-native-maps';

import { renderScreen } from '#/components/testing';
import {
  CLICK_AND_COLLECT_RECEIVER_INFO_GAVE as RECEIVER,
  VL_ONLINE_GUEST_EMAIL,
} from '#/core/constants/storageKeys';
import { type Navigator, registerNavigator } from '#/core/routes';
import { store } from '#/core/store';
import { setLogout, setUserToken } from '#/core/store/auth';
import { setCartData } from '#/core/store/checkout';
import { setCurrentGuestAddress } from '#/core/store/general';
import { addToCartCustomer } from '#/services/cart';
import { getScreensAndSettings } from '#/services/content';

import { skuOf } from '../../../../backend/data/products';
import { guestAddress, testBackend } from '../../../../backend/testing';
import { ClickAndCollectScreen } from './ClickAndCollectScreen';

const { faults, headers } = testBackend();

const [navigate, goBack] = [jest.fn(), jest.fn()];
registerNavigator({ navigate, goBack } as unknown as Navigator);

// Test renderers have no native view to move.
jest.spyOn(MapView.prototype, 'animateToRegion').mockImplementation();

const renderClickAndCollect = () => renderScreen('ClickAndCollect', ClickAndCollectScreen);

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const type = (name: string, text: string) =>
  fireEvent.changeText(screen.getByPlaceholderText(name), text);
const getFieldValues = () =>
  ['First name', 'Last name', 'Email', 'Mobile number'].map(
    (name) => screen.getByPlaceholderText(name).props.value as string,
  );
const getDeliveryMethod = () => store.getState().cart.cartData.deliveryMethod?.code;

async function openForm(name = 'Velmora Home, Al Quoz') {
  fireEvent.press(await screen.findByRole('radio', { name }));
  press('SELECT STORE');
}

beforeEach(async () => {
  jest.clearAllMocks();
  faults.clear();
  store.dispatch(setLogout());
  store.dispatch(setCartData(null));
  store.dispatch(setCurrentGuestAddress({}));
  await Promise.all([RECEIVER.remove(), VL_ONLINE_GUEST_EMAIL.remove()]);
  await getScreensAndSettings({ country: 'ae', language: 'en' });
  await addToCartCustomer({ items: [{ sku: skuOf('cushion', 'teal'), qty: 3 }] });
});

test('guests select a store and enter contact details, which are prefilled next time', async () => {
  await VL_ONLINE_GUEST_EMAIL.set('huda@example.com');
  store.dispatch(setCurrentGuestAddress(guestAddress));
  renderClickAndCollect();
  await openForm();
  expect(getFieldValues()).toEqual(['Huda', 'Saif', 'huda@example.com', '551234567']);

  type('Email', '');
  press('CONTINUE');
  expect(await RECEIVER.get()).toBeUndefined();
  type('Email', ' sara@example.com ');
  type('Mobile number', '+971 050 971 4567');
  press('Change');
  await openForm('Velmora Home, Yas Island');
  press('CONTINUE');
  await waitFor(() => expect(navigate).toHaveBeenCalledWith('Checkout'));
  expect(getDeliveryMethod()).toBe('clickandcollect');
  expect(await RECEIVER.get()).toMatchObject({
    firstName: 'Huda',
    email: 'sara@example.com',
    mobile: '509714567',
    store: { store_code: 'AE02', store_name: 'Velmora Home, Yas Island' },
  });
  // The order confirmation is sent there.
  expect(await VL_ONLINE_GUEST_EMAIL.get()).toBe('sara@example.com');

  screen.unmount();
  renderClickAndCollect();
  expect(await screen.findByRole('radio', { name: /Yas/ })).not.toBeChecked();
  await openForm();
  expect(getFieldValues()).toEqual(['Huda', 'Saif', 'sara@example.com', '509714567']);
});

test('the form stays open if the cart rejects the pickup, and can be submitted again', async () => {
  store.dispatch(setUserToken(headers('layla@example.com').authorization.replace('Bearer ', '')));
  await addToCartCustomer({ items: [{ sku: skuOf('cushion', 'teal'), qty: 3 }] });
  renderClickAndCollect();
  await openForm();
  expect(getFieldValues().slice(0, 3)).toEqual(['Layla', 'Haddad', 'layla@example.com']);
  type('Email', '');
  faults.set({ service: 'cart', operation: 'setDeliveryMethod', kind: 'refuse', times: 1 });
  await act(async () => press('CONTINUE'));
  await waitFor(async () => expect(await RECEIVER.get()).toMatchObject({ firstName: 'Layla' }));
  await waitFor(() => expect(screen.getByRole('button', { name: 'CONTINUE' })).toBeEnabled());
  expect(navigate).not.toHaveBeenCalled();

  press('CONTINUE');
  await waitFor(() => expect(navigate).toHaveBeenCalledWith('Checkout'));
});

test('"Try again" reloads the stores', async () => {
  faults.set({ service: 'stores', kind: 'down' });
  renderClickAndCollect();
  const retry = await screen.findByRole('button', { name: 'Try again' });
  expect(screen.getByRole('button', { name: 'SELECT STORE' })).toBeDisabled();
  faults.clear();
  fireEvent.press(retry);
  // The store in Sharjah doesn’t offer pickup.
  expect(await screen.findAllByRole('radio', { name: /^Velmora Home/ })).toHaveLength(2);
});

test('switching to home delivery requires an address first', async () => {
  renderClickAndCollect();
  fireEvent.press(await screen.findByRole('radio', { name: 'Home Delivery' }));
  await waitFor(() => expect(navigate.mock.calls).toEqual([['AddressInput']]));

  store.dispatch(
    setCurrentGuestAddress({
      ...guestAddress,
      latitude: 25.1,
      longitude: 55.2,
      flatNo: '12',
      addressType: 'home',
      address2: 'Corniche 1',
      countryCode: 'ae',
      mapData: 'x',
      plusCode: 'x',
    }),
  );
  navigate.mockClear();
  fireEvent.press(screen.getByRole('radio', { name: 'Home Delivery' }));
  await waitFor(() => expect(navigate.mock.calls).toEqual([['Checkout']]));
  expect(getDeliveryMethod()).toBe('duduzov');
});
