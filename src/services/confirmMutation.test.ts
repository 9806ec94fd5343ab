import { store } from '#/core/store';

import { skuOf } from '../../backend/data/products';
import { signIn, testBackend } from '../../backend/testing';
import {
  addToCartCustomer,
  applyCoupon,
  saveAddressInfoToCart,
  updateGiftCardInformation,
  validateGiftCard,
} from './cart';
import {
  type AddressData,
  completeSignIn,
  createCustomerAddress,
  updateCustomerAddress,
  updateProfile,
} from './customer';

const { shop, faults } = testBackend();

beforeEach(async () => {
  await completeSignIn({ token: signIn(shop) });
  await addToCartCustomer({ items: [{ sku: skuOf('sofa', 'sand'), qty: 1, options: [] }] });
});

const names = { firstName: 'Leila', lastName: 'Haddad' };
const giftCardNumber = 'VG1000000001';

const villa = { flatNo: '9', address1: 'Mirdif - Dubai', latitude: '25.2', isDefault: true };

const office = () => store.getState().auth.userProfile!.address![1]!;

/** Sends the whole address, as the form does. */
function changeOffice(changed: AddressData) {
  const { _id, isVerifiedAddress: _isVerified, ...known } = office();
  return updateCustomerAddress(_id, { ...known, ...changed });
}

const changes: [name: string, service: string, () => Promise<{ success: boolean }>][] = [
  ['a coupon', 'cart', () => applyCoupon({ couponCode: 'welcome10' })],
  [
    'a gift card',
    'cart',
    async () => updateGiftCardInformation((await validateGiftCard({ giftCardNumber })).data ?? {}),
  ],
  ['where it goes', 'cart', () => saveAddressInfoToCart({ shippingAddress: office() })],
  ['a name', 'customer', () => updateProfile(names)],
  ['an address', 'customer', () => createCustomerAddress(villa)],
  ['another number there', 'customer', () => changeOffice({ alternateTelephone: '501112223' })],
  ['that it is no company any more', 'customer', () => changeOffice({ companyName: undefined })],
];

test.each(changes)('%s that was taken without an answer counts', async (_, service, change) => {
  faults.set({ service, kind: 'down', times: 1 });
  expect((await change()).success).toBe(false);
  faults.set({ service, kind: 'lost', times: 1 });
  expect((await change()).success).toBe(true);
});
