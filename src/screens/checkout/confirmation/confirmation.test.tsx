import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, screen, waitFor } from '@testing-library/react-native';
import { View } from 'react-native';

import { renderWithProviders, getDisplayedAmounts } from '#/components/testing';
import { PLACED_ORDER } from '#/core/constants/storageKeys';
import { formatMoney } from '#/core/format';
import type { OrderDetails } from '#/core/records/orders';
import { type Navigator, registerNavigator } from '#/core/routes';
import { store } from '#/core/store';
import { setCountry, setUserToken } from '#/core/store/auth';
import { startOrderConfirmation } from '#/core/store/orderConfirmation';
import { backButton } from '#/platform/backButton';
import { addToCartCustomer } from '#/services/cart';
import { getScreensAndSettings } from '#/services/content';
import { getOrderData } from '#/services/orders';

import { skuOf } from '../../../../backend/data/products';
import { tokenOf } from '../../../../backend/shop/orders';
import { orderGiftCard } from '../../../../backend/shop/orders/giftCards';
import type { Order } from '../../../../backend/shop/orders/order';
import { allProducts } from '../../../../backend/shop/catalogue';
import { blankAddress } from '../../../../backend/shop/cart';
import type { Country } from '../../../../backend/shop/types';
import { buy, guestAddress, signIn, testBackend } from '../../../../backend/testing';
import { OrderConfirmationScreen } from './OrderConfirmationScreen';
import { getPaymentText, getShipmentLabel, formatSummaryValue } from './rules';
import type { ConfirmationTexts } from './texts';

const { shop } = testBackend();
const cushion = skuOf('cushion', 'teal');

async function renderConfirmation(order: Order) {
  order.state = 'placed';
  await getScreensAndSettings({ country: order.country, language: 'en' });
  const token = tokenOf(order);
  store.dispatch(startOrderConfirmation(token));
  await getOrderData(token);
  renderWithProviders(<OrderConfirmationScreen />);
  await screen.findByText('Your order has been placed');
}
/** Strips the bidi isolation characters. */
const normalizer = (text: string) => text.replace(/[\u2068\u2069]/g, '');
const expectTexts = (...texts: (string | RegExp)[]) =>
  texts.forEach((text) => screen.getByText(text, { normalizer }));
const getInstallationButton = () => screen.queryByRole('button', { name: 'Set installation date' });

test('home delivery shows the address, the billing details and the shipments', async () => {
  const company = { billCompany: true, companyName: 'Saif Trading', taxNumber: '1002003' };
  const address = { ...blankAddress, ...guestAddress, ...company };
  const items = { [cushion]: 1, [skuOf('desk', 'oak')]: 1, [skuOf('dressing-table', 'white')]: 1 };
  await renderConfirmation(buy(shop, { customer: null, items, address }));
  expectTexts('Delivery address', 'Huda Saif', 'Address: Corniche 1', 'Telephone: 551234567');
  expectTexts('Company Name: Saif Trading', 'TRN No: 1002003');
  expectTexts('We will ship your order in multiple deliveries', /^Shipment 1 of \d$/);
  expect(getInstallationButton()).toBeNull();
});

test('click & collect shows the store and the pickup contact', async () => {
  store.dispatch(setUserToken(signIn(shop)));
  const storeAddress = { address1: 'Velmora Home, Al Quoz', address2: 'Al Quoz 3, Dubai' };
  const address = { ...blankAddress, ...guestAddress, ...storeAddress };
  const pickup = { delivery: 'clickandcollect', storeCode: 'AE01', payment: 'payfort' } as const;
  await renderConfirmation(buy(shop, { items: { [cushion]: 1 }, address, ...pickup }));
  expectTexts('Pickup address', storeAddress.address1, storeAddress.address2);
  expectTexts('Pickup contact', 'Name: Huda Saif', 'Mobile: 551234567', /^Ready for pickup on/);
  expect(screen.queryByText('Delivery address')).toBeNull();
  expect(getInstallationButton()).toBeNull();
});

test.each([
  ['furniture', skuOf('desk', 'oak'), true],
  ['a cushion', cushion, false],
])('the button to schedule an installation: %s', async (_what, sku, isVisible) => {
  store.dispatch(setUserToken(signIn(shop)));
  await renderConfirmation(buy(shop, { items: { [sku]: 1 } }));
  expect(Boolean(getInstallationButton())).toBe(isVisible);
});

test('a gift card order shows the recipient and doesn’t clear the cart', async () => {
  await addToCartCustomer({ items: [{ sku: cushion, qty: 1 }] });
  const card = allProducts(shop).find(({ kind }) => kind === 'gift-card');
  const order = orderGiftCard(
    { shop, country: 'ae', bearer: '' },
    {
      language: 'en',
      sku: card?.sku ?? '',
      design: '',
      buyer: { firstName: 'Huda', lastName: 'Saif', telephone: '55', email: 'huda@example.com' },
      recipient: { name: 'Noura', email: 'noura@example.com', mobile: '', note: '', deliverAt: '' },
    },
  );
  await renderConfirmation(order);
  expectTexts(
    'Contact details',
    'Huda Saif',
    'huda@example.com',
    `Order number - #${order.reference}`,
  );
  expectTexts('To - Noura', 'Email - noura@example.com');
  expect(screen.queryByText(/^# /)).toBeNull();
  expect(store.getState().cart.cartData.items).toHaveLength(1);
});

/** A set, a buy-one-get-one pair, free gifts, assembly, and items of two sellers. */
const discountedItems = {
  [skuOf('dressing-table', 'white')]: 1,
  [skuOf('towel-set', 'white')]: 2,
  [skuOf('bed', 'oatmeal')]: 1,
  [skuOf('chest-of-drawers', 'oak')]: 1,
  [skuOf('plant', 'cactus')]: 1,
};

test.each<[Country, string]>([
  ['ae', 'VG1000000001'],
  ['bh', 'VG2000000001'],
  ['qa', 'VG3000000001'],
  ['om', 'VG4000000001'],
])(
  'the summary rows add up to the total with every discount applied: %s',
  async (country, giftCard) => {
    const offers = { coupon: 'WELCOME10', giftCard, assemblySellers: ['ZIVOVUDARIDEVAVID', 'RML'] };
    store.dispatch(setCountry(country));
    const address = { ...blankAddress, ...guestAddress, country };
    await renderConfirmation(
      buy(shop, { customer: null, country, items: discountedItems, address, ...offers }),
    );

    // Subtotal, cash on delivery, discounts, assembly, gift card and total follow the item prices.
    const rows = getDisplayedAmounts(store.getState().auth.currency).slice(-6);
    const total = rows.pop() ?? 0;
    expect(total).toBeGreaterThan(0);
    expect(rows.reduce((sum, amount) => sum + amount, 0)).toBeCloseTo(total, 3);
  },
);

test.each([
  [59, true],
  [61, false],
])(
  'the order is restored when the page reloads after %i minutes: %p',
  async (minutes, isRestored) => {
    const goHome = jest.fn();
    registerNavigator({ goHome } as unknown as Navigator);
    const order = buy(shop, { customer: null, items: { [cushion]: 1 } });
    const confirmedAt = Date.now() - minutes * 60_000;
    await PLACED_ORDER.set({ orderToken: tokenOf(order), confirmedAt });
    renderWithProviders(<OrderConfirmationScreen />);
    if (isRestored) await screen.findByText('Your order has been placed');
    else await waitFor(() => expect(goHome).toHaveBeenCalled());
  },
);

test('the back button is only handled while the confirmation is focused', () => {
  let listeners = 0;
  jest.spyOn(backButton, 'addListener').mockImplementation(() => {
    listeners += 1;
    return () => void (listeners -= 1);
  });
  const Stack = createNativeStackNavigator();
  const navigation = createNavigationContainerRef<Record<string, undefined>>();
  renderWithProviders(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen name="Thanks" component={OrderConfirmationScreen} />
        <Stack.Screen name="Above" component={View} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  expect(listeners).toBe(1);
  act(() => navigation.navigate('Above'));
  expect(listeners).toBe(0);
  act(() => navigation.goBack());
  expect(listeners).toBe(1);
});

const order: OrderDetails = {
  currency: 'AED',
  shippingCharge: 0,
  codCharges: '0',
  discountTotal: 50,
};
test.each([
  [{ id: 'shippingCharge', showEvenZero: 'Free' }, 'Free'],
  [{ id: 'codCharges' }, undefined],
  [{ id: 'discountTotal' }, formatMoney('AED', 50)],
  [{ id: 'tovraRedeemInfo.redeemedAmount' }, undefined],
])('the summary row %p shows %p', (row, value) => {
  expect(formatSummaryValue(order, { label: '', ...row })).toBe(value);
});

test.each([
  ['free', 80, 'Wallet'],
  ['payfort', '80', 'Card + Wallet'],
  ['payfort', 0, 'Card'],
])(
  'payment by %s with %p from the wallet is described as "%s"',
  (paymentMode, redeemedAmount, text) => {
    const paid = { gateway: 'Card', paymentMode, walletRedeemInfo: { redeemedAmount } };
    expect(getPaymentText(paid, 'Wallet')).toBe(text);
  },
);

test.each([
  ['WH1', 'large'],
  ['CN1', 'small'],
  ['BB1', 'by Rimal'],
  ['XX1', ''],
])('the label of shipment %s is "%s"', (shipmentNo, label) => {
  const texts = {
    furnitureAndlargeItemDelivery: 'large',
    smallItemDelivery: 'small',
    deliveredBy: 'by',
  } as ConfirmationTexts;
  expect(getShipmentLabel({ shipmentNo, supplierInfo: 'Rimal' }, texts)).toBe(label);
});
