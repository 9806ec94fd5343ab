import { DEMO_PASSWORD } from '../backend/shop/customers/demo';
import { testBackend } from '../backend/testing';
import { heard, press, see, start, type } from './app';

testBackend();
beforeEach(start);

test('a shopper signs in on the way and buys an armchair', async () => {
  await press('UAE');
  await press('Noor Accent Armchair, Mustard');
  await press('ADD TO CART');
  await see('Added to your Cart');
  await press('GO TO CART');
  await press('CHECKOUT');

  await type(/email/i, 'layla@example.com');
  await press('CONTINUE');
  await type(/password/i, DEMO_PASSWORD);
  await press('CONTINUE');
  await press('SKIP');
  await press('Cash on delivery');
  await press('PLACE ORDER');
  await see('Your order is placed');
  expect(heard()).toEqual(
    expect.arrayContaining([
      'Added to your Cart',
      expect.stringMatching(/^Total: AED/),
      'Your order is placed',
    ]),
  );
});
