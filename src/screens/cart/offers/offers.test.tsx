import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { LoaderAnimation } from '#/components';
import { renderWithProviders } from '#/components/testing';
import { NO_ACTIVE_CART } from '#/core/constants/errors';
import { store } from '#/core/store';
import { addToCartCustomer } from '#/services/cart';
import { getScreensAndSettings } from '#/services/content';

import { skuOf } from '../../../../backend/data/products';
import { testBackend } from '../../../../backend/testing';
import { CouponCodeBlock } from './CouponCodeBlock';
import { CouponSection } from './CouponSection';
import { GiftCardRedeem } from './GiftCardRedeem';
import { GiftCardSection } from './GiftCardSection';

const { faults } = testBackend();

const press = (name: string | RegExp) => fireEvent.press(screen.getByRole('button', { name }));
const enterText = (placeholder: string, text: string) =>
  fireEvent.changeText(screen.getByPlaceholderText(placeholder), text);
const redeemGiftCard = (number: string) => {
  enterText('Gift card number', number);
  press('REDEEM');
};
const giftCard = () => store.getState().cart.cartData.giftCard;

beforeEach(async () => {
  await getScreensAndSettings({ country: 'ae', language: 'en' });
  await addToCartCustomer({ items: [{ sku: skuOf('cushion', 'teal'), qty: 2 }] });
});

test('a gift card pays up to its balance, and can be removed again', async () => {
  renderWithProviders(<GiftCardSection />);
  redeemGiftCard('VG1000000004');
  await screen.findByText('Redeem AED 109 | Balance AED 11.75');
  press('Remove VG1000000004');
  await screen.findByPlaceholderText('Gift card number');
  expect(giftCard()).toBeUndefined();
});

test('an electronic gift card can only be applied with its PIN, also after another one was refused', async () => {
  renderWithProviders(<GiftCardSection />);
  const tryPin = (pin: string) => {
    fireEvent.changeText(screen.getByLabelText('Code'), pin);
    press('VERIFY');
  };
  redeemGiftCard('VG2000000002');
  await screen.findByText('Enter 4 digit pin');
  tryPin('2468');
  await screen.findByText(/can’t be used in this country/);

  redeemGiftCard('\u200fvg 1000-000٠٠٢');
  await screen.findByText('Enter 4 digit pin');
  tryPin('1111');
  await screen.findByText('Incorrect gift card PIN');
  expect(giftCard()).toBeUndefined();
  tryPin('2468');
  await screen.findByText('VG1000000002');
});

test.each([
  ['without a balance', 'VG1000000003', () => {}, /couldn’t find a balance/],
  ['that doesn’t exist', 'VG9999999999', () => {}, /couldn’t find a balance/],
  [
    'that the service doesn’t know',
    'VG1000000001',
    () => faults.set({ service: 'customer', kind: 'refuse', message: 'Invalid voucher' }),
    /couldn’t find a balance/,
  ],
  ['from another country', 'VG2000000001', () => {}, /can’t be used in this country/],
  [
    'while the service is down',
    'VG1000000001',
    () => faults.set({ service: 'customer', kind: 'down' }),
    'Something went wrong!',
  ],
])('a gift card %s is rejected with a reason', async (_case, number, setUp, reason) => {
  setUp();
  renderWithProviders(<GiftCardSection />);
  redeemGiftCard(number);
  await screen.findByText(reason);
  expect(screen.getByPlaceholderText('Gift card number').props.value).toBe(number);
});

test('the error of an invalid coupon disappears once a valid one is applied', async () => {
  renderWithProviders(<CouponSection />);
  enterText('Enter your Coupon Code', 'NOPE');
  press('CONFIRM');
  await screen.findByText('This coupon code isn’t valid');
  fireEvent.press((await screen.findAllByRole('button', { name: /^Apply/ }))[0]!);
  await screen.findByText(/^WELCOME10 Applied/);
  expect(screen.queryByText('This coupon code isn’t valid')).toBeNull();
});

test('coupons can be entered without a loader while the offers can’t be loaded', async () => {
  faults.set({ service: 'catalogue', kind: 'down' });
  renderWithProviders(<CouponSection />);
  await waitFor(() => expect(screen.UNSAFE_queryByType(LoaderAnimation)).toBeNull());
});

test('an error for an expired cart is written for customers', async () => {
  faults.set({ service: 'cart', kind: 'refuse', message: NO_ACTIVE_CART });
  renderWithProviders(<CouponSection />);
  enterText('Enter your Coupon Code', 'NOPE');
  press('CONFIRM');
  await screen.findByText('Your cart is no longer available');
});

test('the separate sections apply and remove codes, too', async () => {
  renderWithProviders(
    <>
      <CouponCodeBlock />
      <GiftCardRedeem />
    </>,
  );
  press('Coupon code');
  enterText('Enter your coupon code', 'WELCOME10');
  press('APPLY');
  await screen.findByText('WELCOME10 Applied');

  press('Redeem a gift card');
  redeemGiftCard('VG1000000001');
  await screen.findByText('VG1000000001');
  press('REMOVE VG1000000001');
  await waitFor(() => expect(giftCard()).toBeUndefined());
  press('REMOVE WELCOME10');
  const field = await screen.findByPlaceholderText('Enter your coupon code');
  expect(field.props.value).toBe('');
  await act(async () => {});
});
