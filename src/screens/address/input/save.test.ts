import { getDefaultAddress } from '#/core/address';
import type { CustomerAddress } from '#/core/records/customer';
import { store } from '#/core/store';
import { viewCart } from '#/services/cart';
import { completeSignIn } from '#/services/customer';

import { skuOf } from '../../../../backend/data/products';
import { findCustomer } from '../../../../backend/shop/customers';
import { fillCart, signIn, testBackend } from '../../../../backend/testing';
import { type AddressFields, getSavedAddressFields } from '../form/addressFields';
import { updateAddress } from './save';

const { shop } = testBackend();

const getSavedAddresses = () => findCustomer(shop, 'layla@example.com')!.addresses;

/** Returns a function that saves changes to the default address as it is now. */
async function openDefaultAddress() {
  if (!store.getState().auth.authToken) await completeSignIn({ token: signIn(shop) });
  const original = getDefaultAddress(store.getState().auth.userProfile) as CustomerAddress;
  return (changes: Partial<AddressFields>) =>
    updateAddress(original._id, { ...getSavedAddressFields(original), ...changes }, original);
}

const otherBuilding = { address1: 'Marina Walk', flatNo: '31' };
const otherMobile = { telephone: '509999999' };

test.each([
  ['another field', { flatNo: '15' }, otherMobile, { flatNo: '15', ...otherMobile }],
  ['another building', otherBuilding, otherMobile, { ...otherBuilding, ...otherMobile }],
  // The flat number belongs to the building that the customer sees.
  [
    'another building, but the flat number was edited here',
    otherBuilding,
    { flatNo: '15' },
    { address1: /^Al Wasl/, flatNo: '15' },
  ],
])(
  'saving an address keeps changes from another device: %s',
  async (_, remoteChange, localChange, expected) => {
    const save = await openDefaultAddress();
    Object.assign(getSavedAddresses()[0]!, remoteChange);
    expect(await save(localChange)).toBe(true);
    for (const [field, value] of Object.entries(expected)) {
      expect(getSavedAddresses()[0]![field as 'flatNo']).toMatch(value);
    }
  },
);

test('editing an address changes neither the default address nor the delivery method', async () => {
  const cart = fillCart(shop, { items: { [skuOf('cushion', 'teal')]: 1 } });
  const save = await openDefaultAddress();
  await viewCart();
  cart.delivery = 'clickandcollect';
  await save({ flatNo: '15' });
  expect(cart.delivery).toBe('clickandcollect');

  for (const address of getSavedAddresses()) address.isDefault = address._id === 'demo-office';
  await save({ flatNo: '16' });
  expect(getSavedAddresses().find(({ isDefault }) => isDefault)?._id).toBe('demo-office');
});
