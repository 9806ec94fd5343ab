import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { renderScreen } from '#/components/testing';
import { type Navigator, registerNavigator } from '#/core/routes';
import { getScreensAndSettings } from '#/services/content';
import { completeSignIn } from '#/services/customer';

import { skuOf } from '../../../../backend/data/products';
import { findCustomer } from '../../../../backend/shop/customers';
import { fillCart, signIn, testBackend } from '../../../../backend/testing';
import { AddressListingScreen } from './AddressListingScreen';

const { faults, shop } = testBackend();
const goBack = jest.fn();
registerNavigator({ goBack } as unknown as Navigator);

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

test('confirming an address uses its latest version, edited on another device', async () => {
  const cart = fillCart(shop, { items: { [skuOf('cushion', 'teal')]: 1 } });
  await openAddresses();
  const [, office] = findCustomer(shop, 'layla@example.com')!.addresses;
  office!.flatNo = 'Desk 7';
  await confirmOffice();
  expect(cart.address).toMatchObject({ address1: office!.address1, flatNo: 'Desk 7' });
});

test('customers without a cart can change their default address', async () => {
  faults.set({ service: 'cart', kind: 'refuse', message: 'لا توجد سلة' });
  await openAddresses();
  await confirmOffice();
});
