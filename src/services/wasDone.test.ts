import { skuOf } from '../../backend/data/products';
import { signIn, testBackend } from '../../backend/testing';
import {
  addToCartCustomer,
  applyCoupon,
  updateGiftCardInformation,
  validateGiftCard,
} from './cart';
import { completeSignIn, updateProfile } from './customer';

const { shop, faults } = testBackend();

beforeEach(async () => {
  await completeSignIn({ token: signIn(shop) });
  await addToCartCustomer({ items: [{ sku: skuOf('sofa', 'sand'), qty: 1, options: [] }] });
});

const names = { firstName: 'Leila', lastName: 'Haddad' };
const giftCardNumber = 'VG1000000001';

const changes: [name: string, service: string, () => Promise<{ success: boolean }>][] = [
  ['a coupon', 'cart', () => applyCoupon({ couponCode: 'welcome10' })],
  [
    'a gift card',
    'cart',
    async () => updateGiftCardInformation((await validateGiftCard({ giftCardNumber })).data ?? {}),
  ],
  ['a name', 'customer', () => updateProfile(names)],
];

test.each(changes)('%s that was taken without an answer counts', async (_, service, change) => {
  faults.set({ service, kind: 'down', times: 1 });
  expect((await change()).success).toBe(false);
  faults.set({ service, kind: 'lost', times: 1 });
  expect((await change()).success).toBe(true);
});
