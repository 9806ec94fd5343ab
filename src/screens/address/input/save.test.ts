import { getDefaultAddress } from '#/core/address';
import type { CustomerAddress } from '#/core/records/customer';
import { store } from '#/core/store';
import { viewCart } from '#/services/cart';
import { completeSignIn } from '#/services/customer';

import { skuOf } from '../../../../backend/data/products';
import { findCustomer } from '../../../../backend/shop/customers';
import { fillCart, signIn, testBackend } from '../../../../backend/testing';
import { type AddressFields, savedAddressFields } from '../form/addressFields';
import { updateAddress } from './save';

const { shop } = testBackend();

const saved = () => findCustomer(shop, 'layla@example.com')!.addresses;

/** Opens the default address to change it. */
async function open() {
  await completeSignIn({ token: signIn(shop) });
  const seen = getDefaultAddress(store.getState().auth.userProfile) as CustomerAddress;
  return (changed: Partial<AddressFields>) =>
    updateAddress(seen._id, { ...savedAddressFields(seen), ...changed }, seen);
}

const moved = { address1: 'Marina Walk', flatNo: '31' };

test.each([
  ['another field', { flatNo: '15' }, { telephone: '509' }, { flatNo: '15', telephone: '509' }],
  ['another building', moved, { telephone: '509' }, { ...moved, telephone: '509' }],
  // The door belongs to the building that the shopper sees.
  ['the building of a door', moved, { flatNo: '15' }, { address1: /^Al Wasl/, flatNo: '15' }],
])('what another device has changed of an address stays: %s', async (_, there, here, after) => {
  const save = await open();
  Object.assign(saved()[0]!, there);
  expect(await save(here)).toBe(true);
  for (const [field, value] of Object.entries(after)) {
    expect(saved()[0]![field as 'flatNo']).toMatch(value);
  }
});

test('who changes an address chooses neither the default again nor how the order comes', async () => {
  const cart = fillCart(shop, { items: { [skuOf('cushion', 'teal')]: 1 } });
  const save = await open();
  await viewCart();
  cart.delivery = 'clickandcollect';
  await save({ flatNo: '15' });
  expect(cart.delivery).toBe('clickandcollect');

  for (const address of saved()) address.isDefault = address._id === 'demo-office';
  await save({ flatNo: '16' });
  expect(saved().find(({ isDefault }) => isDefault)?._id).toBe('demo-office');
});
