import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { renderScreen } from '#/components/testing';
import { CLICK_AND_COLLECT_RECEIVER_INFO_GAVE, ORDER_PAYMENTS } from '#/core/constants/storageKeys';
import type { StoreRecord } from '#/core/records/stores';
import { type Navigator, registerNavigator } from '#/core/routes';
import { store } from '#/core/store';
import { toast } from '#/platform/toast';
import { resolvePayment } from '#/screens/cart/resolvePayment';
import { addToCartCustomer, placeOrder, setWalletAmountToTheCart } from '#/services/cart';
import { getScreensAndSettings } from '#/services/content';
import { completeSignIn } from '#/services/customer';

import { skuOf } from '../../../backend/data/products';
import { orders } from '../../../backend/shop/orders';
import { storesIn } from '../../../backend/shop/stores';
import { signIn, testBackend } from '../../../backend/testing';
import { CheckoutScreen } from './CheckoutScreen';
import { toPickupStore } from './pickup/receiver';

const { shop, faults } = testBackend();

const navigate = jest.fn();
registerNavigator({ navigate } as unknown as Navigator);
const showToast = jest.spyOn(toast, 'show');

const getCart = () => store.getState().cart.cartData;
const getRadio = (name: string | RegExp) => screen.findByRole('radio', { name });
const press = async (name: string | RegExp) => fireEvent.press(await getRadio(name));

async function openCheckout(qty: number, { usesWallet = false } = {}) {
  await getScreensAndSettings({ language: 'en', country: 'ae' });
  await completeSignIn({ token: signIn(shop) });
  await addToCartCustomer({ items: [{ sku: skuOf('cushion', 'teal'), qty }] });
  if (usesWallet) await setWalletAmountToTheCart({ isApplied: true, walletId: 'W-AE-1001' });
  const pickupStore = storesIn('ae').find(({ isClickCollect }) => isClickCollect)!;
  const record = {
    storeCode: pickupStore.code,
    storeName: pickupStore.name,
    address: pickupStore.address,
  };
  await CLICK_AND_COLLECT_RECEIVER_INFO_GAVE.set({
    firstName: 'Huda',
    lastName: 'Saif',
    mobile: '551234567',
    store: toPickupStore(record as unknown as StoreRecord, 'en'),
  });
  jest.clearAllMocks();
  return { pickupStore, ...renderScreen('Checkout', CheckoutScreen) };
}

test('the accessible name of cash on delivery includes its charge', async () => {
  await openCheckout(3);
  expect(await getRadio(/^Cash on delivery/)).toHaveAccessibleName(/^Cash on delivery.*10/);
});

test('the wallet can be applied and removed', async () => {
  await openCheckout(3);
  const toggle = async (isApplied: boolean) => {
    fireEvent.press(await screen.findByRole('switch', { name: /wallet/i }));
    await waitFor(() => expect(getCart().wallet?.isApplied).toBe(isApplied));
  };
  await toggle(true);
  await toggle(false);
});

test('after a declined card, the wallet can still be removed from the cart', async () => {
  await openCheckout(10, { usesWallet: true });
  await press(/^Credit or debit card/);
  const findSwitch = () => screen.findByRole('switch', { name: /wallet/i });
  await findSwitch();
  const { data: orderToken } = await placeOrder();
  // The order has used up the balance.
  await waitFor(() => expect(screen.queryByRole('switch', { name: /wallet/i })).toBeNull());
  await resolvePayment(orderToken ?? '', { status: 'failure' });
  expect(await findSwitch()).toBeChecked();
});

describe('if the wallet covers the order', () => {
  const switchDelivery = async (name: string, code: string) => {
    await press(name);
    await waitFor(() => expect(getCart().deliveryMethod?.code).toBe(code));
    await waitFor(() => expect(getCart().shippingAddress).toBeTruthy());
  };
  const placeOrder = async () => {
    await waitFor(() => expect(screen.getByRole('button', { name: 'PLACE ORDER' })).toBeEnabled());
    fireEvent.press(screen.getByRole('button', { name: 'PLACE ORDER' }));
  };
  const getLastOrder = () => [...orders(shop).values()].at(-1);

  test('the delivery method can be changed', async () => {
    const { pickupStore } = await openCheckout(7, { usesWallet: true });
    await switchDelivery('Click & Collect', 'clickandcollect');
    await switchDelivery('Home Delivery', 'duduzov');
    await switchDelivery('Click & Collect', 'clickandcollect');
    await placeOrder();
    await waitFor(() => expect(navigate).toHaveBeenCalledWith('Thanks'));
    expect(getLastOrder()).toMatchObject({
      delivery: 'clickandcollect',
      storeCode: pickupStore.code,
      payment: { code: 'free' },
    });
    expect(await ORDER_PAYMENTS.get()).toMatchObject([{ paymentCode: 'free', outcome: 'paid' }]);
  });

  test('the free payment method can be selected by hand if that has failed', async () => {
    faults.set({ service: 'cart', operation: 'setPaymentMethodToCart', kind: 'refuse', times: 1 });
    await openCheckout(7, { usesWallet: true });
    await waitFor(() => expect(showToast).toHaveBeenCalled());
    await press(/^Nothing to pay/);
    await placeOrder();
    await waitFor(() => expect(navigate).toHaveBeenCalledWith('Thanks'));
  });

  test('a rejected store is reported, and can be replaced by home delivery', async () => {
    const { pickupStore } = await openCheckout(7, { usesWallet: true });
    pickupStore.isClickCollect = false;
    await press('Click & Collect');
    await waitFor(() =>
      expect(JSON.stringify(showToast.mock.calls)).toContain('choose a pickup store'),
    );
    pickupStore.isClickCollect = true;

    await switchDelivery('Home Delivery', 'duduzov');
    await placeOrder();
    await waitFor(() => expect(navigate).toHaveBeenCalledWith('Thanks'));
    expect(getLastOrder()?.delivery).toBe('duduzov');
  });
});

test('no empty order is displayed while an order with a lost response is confirmed', async () => {
  await openCheckout(3);
  await press(/^Cash on delivery/);
  const placeOrder = await screen.findByRole('button', { name: 'PLACE ORDER' });
  await waitFor(() => expect(placeOrder).toBeEnabled());
  expect(screen.getAllByText('Total')).toHaveLength(2);

  faults.set({ service: 'cart', operation: 'placeOrder', kind: 'lost', times: 1 });
  faults.set({ service: 'orders', kind: 'slow' });
  fireEvent.press(placeOrder);
  await waitFor(() => expect(getCart().items ?? []).toEqual([]));
  expect(screen.queryByText('Total')).toBeNull();
  faults.clear();
  await waitFor(() => expect(navigate).toHaveBeenCalledWith('Thanks'));
});

async function openCardForm() {
  await press(/^Credit or debit card/);
  fireEvent.press(await screen.findByText('+ Add New Card'));
  return screen.findByPlaceholderText(/^Card number/);
}

test('a typed card is kept while another payment method is selected, until the checkout closes', async () => {
  const { unmount } = await openCheckout(3);
  fireEvent.changeText(await openCardForm(), '4111');
  await press(/^Cash on delivery/);
  await waitFor(() => expect(screen.queryByPlaceholderText(/^Card number/)).toBeNull());
  await press(/^Credit or debit card/);
  expect(await screen.findByPlaceholderText(/^Card number/)).toHaveDisplayValue('4111');

  unmount();
  renderScreen('Checkout', CheckoutScreen);
  expect(await openCardForm()).toHaveDisplayValue('');
});

const getSentBins = (fetch: jest.SpiedFunction<typeof globalThis.fetch>) =>
  fetch.mock.calls.flatMap(([, request]) => /"bin":"(\d*)"/.exec(String(request?.body))?.[1] ?? []);

test('a bank offer is removed if the card number changes before the discount arrives', async () => {
  await openCheckout(5);
  const fetch = jest.spyOn(globalThis, 'fetch');
  const field = await openCardForm();
  fireEvent.changeText(field, '4557 01');
  fireEvent.changeText(field, '4557 0');
  await waitFor(() => expect(getSentBins(fetch).slice(-2)).toEqual(['455701', '00000']));
  await waitFor(() => expect(getCart().grandTotal).toBe(210));
});

test.each(['selecting another payment method', 'closing the checkout'])(
  'a bank offer doesn’t affect other payment methods, and is removed by %s',
  async (action) => {
    // Tamara requires AED 200.
    const { unmount } = await openCheckout(5);
    expect(getCart().grandTotal).toBe(210);
    fireEvent.changeText(await openCardForm(), '4557 01');
    await waitFor(() => expect(getCart().grandTotal).toBe(178.5));
    expect(await getRadio(/^Tamara/)).toHaveAccessibleName(/of AED.70/);

    const fetch = jest.spyOn(globalThis, 'fetch');
    if (action.startsWith('selecting')) await press(/^Tamara/);
    else unmount();
    await waitFor(() => expect(getCart().grandTotal).toBe(210));
    expect(getSentBins(fetch)).toEqual(['00000']);
  },
);
