import { store } from '#/core/store';
import { completeSignIn } from '#/services/customer';

import { skuOf } from '../../../../backend/data/products';
import { findCustomer } from '../../../../backend/shop/customers';
import { fillCart, signIn, testBackend } from '../../../../backend/testing';
import { updateAddress } from './save';

const { shop } = testBackend();

const fields = {
  firstName: 'Layla',
  lastName: 'Haddad',
  telephone: '501234567',
  flatNo: '15',
  addressType: 'home',
} as const;

test('editing an address changes neither the default address nor the delivery method', async () => {
  const cart = fillCart(shop, { items: { [skuOf('cushion', 'teal')]: 1 } });
  cart.delivery = 'clickandcollect';
  await completeSignIn({ token: signIn(shop) });
  for (const { _id } of store.getState().auth.userProfile?.address ?? [])
    expect(await updateAddress(_id, fields)).toBe(true);
  expect(cart.delivery).toBe('clickandcollect');
  expect(findCustomer(shop, 'layla@example.com')?.addresses).toMatchObject([
    { _id: 'demo-home', isDefault: true, flatNo: '15' },
    { _id: 'demo-office', isDefault: false, flatNo: '15' },
  ]);
});
