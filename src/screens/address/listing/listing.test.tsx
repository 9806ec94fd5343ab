import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { renderScreen } from '#/components/testing';
import { selectDeliveryAddress } from '#/core/address';
import { type Navigator, registerNavigator } from '#/core/routes';
import { store } from '#/core/store';
import { getScreensAndSettings } from '#/services/content';
import { completeSignIn } from '#/services/customer';

import { skuOf } from '../../../../backend/data/products';
import { fillCart, signIn, testBackend } from '../../../../backend/testing';
import { createAddress } from '../input/save';
import { AddressListingScreen } from './AddressListingScreen';

const { faults, shop } = testBackend();
const goBack = jest.fn();
registerNavigator({ goBack, push: jest.fn() } as unknown as Navigator);

beforeEach(() => goBack.mockClear());

async function openAddresses() {
  await getScreensAndSettings({ country: 'ae', language: 'en' });
  await completeSignIn({ token: signIn(shop) });
  renderScreen('AddressListing', AddressListingScreen);
}

async function confirmOffice() {
  fireEvent.press(await screen.findByRole('radio', { name: /Business Bay/ }));
  fireEvent.press(screen.getByRole('button', { name: 'CONFIRM' }));
  await waitFor(() => expect(goBack).toHaveBeenCalled());
}

test('confirming an address makes it the default and the cart’s shipping address', async () => {
  const cart = fillCart(shop, { items: { [skuOf('cushion', 'teal')]: 1 } });
  await openAddresses();
  await confirmOffice();
  expect(cart.address?.address1).toMatch('Business Bay');
  expect(selectDeliveryAddress(store.getState())?.address1).toMatch('Business Bay');
});

test('a new address is selected, even if another one was tapped before', async () => {
  await openAddresses();
  fireEvent.press(await screen.findByRole('radio', { name: /Business Bay/ }));
  fireEvent.press(screen.getByRole('button', { name: 'Add a new address' }));
  const resident = { firstName: 'Layla', lastName: 'Haddad', telephone: '501234567' };
  const address = { ...resident, address1: 'Mirdif', flatNo: '15', addressType: 'home' } as const;
  await act(() => createAddress(address, false));
  expect(screen.getByRole('radio', { name: /Mirdif/ })).toBeChecked();
});

test('customers without a cart can change their default address', async () => {
  faults.set({ service: 'cart', kind: 'refuse' });
  await openAddresses();
  await confirmOffice();
});
