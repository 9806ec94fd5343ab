import { act, screen } from '@testing-library/react-native';

import { renderWithProviders, getDisplayedAmounts } from '#/components/testing';
import type { CountryCode } from '#/core/constants/countries';
import type { CartOutput } from '#/core/records/cart';
import { arabic } from '#/core/settings/arabic';
import { store } from '#/core/store';
import { setCountry } from '#/core/store/auth';
import { setBuiltInTexts } from '#/core/store/screen';
import {
  addToCartCustomer,
  applyCoupon,
  setPaymentMethodToCart,
  setSupplierIdsForAssemblyCharges,
  updateGiftCardInformation,
} from '#/services/cart';
import { getScreensAndSettings } from '#/services/content';

import { skuOf } from '../../../../backend/data/products';
import { testBackend } from '../../../../backend/testing';
import { getAmountToPay, isChargeShown, type SummaryState } from './charges';
import { withScheme } from './DiscountItem';
import { FreeShippingMessage } from './FreeShippingMessage';
import { OrderSummary } from './OrderSummary';
import { getSellerShipping } from './sellerShipping';

testBackend();

const cashOnDelivery: SummaryState = { isCashonDelivery: true };
test.each<[string, unknown, SummaryState, boolean]>([
  ['cod_charge', 10, cashOnDelivery, true],
  ['cod_charge', 10, { ...cashOnDelivery, paymentUnSelected: true }, false],
  ['cod_charge', 10, {}, false],
  ['payment_charges', 10, {}, true],
  ['payment_charges', 10, cashOnDelivery, false],
  ['payment_charges', 0, {}, false],
  ['shipping_amount', 0, {}, true],
  ['shipping_amount', 0, { hideShippingAndHandlingFee: true }, false],
  ['discount_amount', 10, {}, false],
  ['anything', 0, {}, true],
])('visibility of the row %s with the value %p and %p', (id, value, state, isShown) => {
  expect(isChargeShown({ id }, value, state)).toBe(isShown);
  expect(isChargeShown({ id, hideInCartV2: true }, value, { ...state, isFromCart: true })).toBe(
    false,
  );
});

test('the cart’s total excludes the payment charge, with and without savings', () => {
  const cart = {
    grandTotal: 900,
    discountApplied: 50,
    cartMeta: { couponDiscount: -50 },
    paymentMethod: { charge: 10 },
  } as CartOutput;
  expect(getAmountToPay(cart, { isFromCart: true })).toEqual({
    toPay: 890,
    youSaved: 100,
    before: 990,
  });
  expect(getAmountToPay(cart, {}).toPay).toBe(900);
});

test('the retailer’s shipping is separated from other sellers’', () => {
  const cartMeta = { sellers: [{ sellerId: 'ZIVOVUDARIDEVAVID' }, { sellerId: 'oasis' }] };
  const { others, own } = getSellerShipping({ cartMeta } as CartOutput);
  expect([others.map(({ sellerId }) => sellerId), own?.sellerId]).toEqual([
    ['oasis'],
    'ZIVOVUDARIDEVAVID',
  ]);
});

test.each([
  ['velmora.test/terms', 'https://velmora.test/terms'],
  ['//velmora.test/terms', 'https://velmora.test/terms'],
  ['http://velmora.test/terms', 'http://velmora.test/terms'],
])('a link to %s opens %s', (link, address) => expect(withScheme(link)).toBe(address));

/** A combo, a buy-one-get-one pair, a free gift, a service, and assembly by two sellers. */
const everyOffer = [
  { sku: skuOf('dressing-table', 'white'), qty: 1 },
  { sku: skuOf('towel-set', 'white'), qty: 2 },
  { sku: skuOf('bed', 'oatmeal'), qty: 1, options: ['SRV-ASSEMBLY'] },
  { sku: skuOf('bedside-table', 'oak'), qty: 2 },
  { sku: skuOf('chest-of-drawers', 'oak'), qty: 1 },
  { sku: skuOf('plant', 'cactus'), qty: 1 },
];

test.each<[CountryCode, string]>([
  ['ae', 'VG1000000001'],
  ['bh', 'VG2000000001'],
  ['qa', 'VG3000000001'],
  ['om', 'VG4000000001'],
])(
  'with every kind of offer, the rows add up to the total in %s',
  async (country, giftVoucherNumber) => {
    store.dispatch(setCountry(country));
    await getScreensAndSettings({ language: 'en', country });
    for (const item of everyOffer) await addToCartCustomer({ items: [item] });
    await setSupplierIdsForAssemblyCharges({ ids: ['ZIVOVUDARIDEVAVID', 'RML'] });
    await applyCoupon({ couponCode: 'WELCOME10' });
    await updateGiftCardInformation({ giftVoucherNumber });
    renderWithProviders(<OrderSummary isFromCart />);

    const amounts = getDisplayedAmounts(store.getState().cart.cartData.countryInfo?.currency);
    const total = amounts.pop() ?? 0;
    // Subtotal, promotions, assembly, coupon, gift card and service.
    expect(amounts).toHaveLength(6);
    expect(total).toBeGreaterThan(0);
    expect(amounts.reduce((sum, amount) => sum + amount, 0)).toBeCloseTo(total, 3);
  },
);

test('without settings every amount has a row, in both languages', async () => {
  for (const item of everyOffer) await addToCartCustomer({ items: [item] });
  await setSupplierIdsForAssemblyCharges({ ids: ['ZIVOVUDARIDEVAVID', 'RML'] });
  await setPaymentMethodToCart({ paymentMethodCode: 'cashondelivery' });
  renderWithProviders(<OrderSummary isCashonDelivery />);
  const amounts = getDisplayedAmounts('AED');
  expect(amounts.pop()).toBeCloseTo(amounts.reduce((sum, amount) => sum + amount, 0));
  screen.getByText('Cash on delivery charge');
  act(() => void store.dispatch(setBuiltInTexts(arabic)));
  screen.getByText('رسوم الدفع عند الاستلام');
});

test('the free shipping message matches the cart’s shipping charges', async () => {
  store.dispatch(setCountry('ae'));
  await getScreensAndSettings({ language: 'en', country: 'ae' });
  renderWithProviders(<FreeShippingMessage />);
  const [bed, cushion, towels] = ['20110', skuOf('cushion', 'teal'), '60210'];
  const add = (sku: string) => act(() => addToCartCustomer({ items: [{ sku, qty: 1 }] }));
  await add(cushion);
  const { sellers } = store.getState().cart.cartData.cartMeta ?? {};
  const { freeShippingApplicableAbove: limit, orderTotal } = sellers?.[0] ?? {};
  const missing = Number(limit) - Number(orderTotal);
  expect(screen.getByText(new RegExp(`Spend AED.${missing} more`))).toBeOnTheScreen();
  await add(bed);
  expect(screen.getByText('Your order ships free')).toBeOnTheScreen();
  // From another seller, who charges for shipping.
  await add(towels);
  expect(screen.queryByText(/free/)).toBeNull();
});
