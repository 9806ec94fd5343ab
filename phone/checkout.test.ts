import { DEMO_PASSWORD } from '../backend/shop/customers/demo';
import { testBackend } from '../backend/testing';
import { goBack, getScreenReaderOutput, press, findText, start, type, waitFor } from './app';

testBackend();

test('a customer signs in during checkout and resumes it after the app was killed', async () => {
  await start();
  await press('UAE');
  await press('Noor Accent Armchair, Mustard');
  await press('ADD TO CART');
  await findText('Added to your Cart');
  expect(getScreenReaderOutput()).toContain('Added to your Cart');
  await press('GO TO CART');
  await press('CHECKOUT');

  await type(/email/i, 'layla@example.com');
  await press('CONTINUE');
  await type(/password/i, DEMO_PASSWORD);
  await press('CONTINUE');
  await press('SKIP');
  await findText('Cash on delivery');
  await goBack();
  await press('CHECKOUT');
  await findText('Cash on delivery');

  // The system kills the app in the background.
  await start();
  await press('Cart');
  await press('CHECKOUT');
  await press('Cash on delivery');
  await press('PLACE ORDER');
  await findText('Your order has been placed');
  await waitFor(() => {
    expect(getScreenReaderOutput()).toEqual(
      expect.arrayContaining([expect.stringMatching(/^Total: AED/), 'Your order has been placed']),
    );
  });
});
