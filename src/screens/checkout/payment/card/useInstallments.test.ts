import { act, waitFor } from '@testing-library/react-native';

import { renderHookWithProviders } from '#/components/testing';
import { store } from '#/core/store';
import { setCartData } from '#/core/store/checkout';
import { toast } from '#/platform/toast';
import { addToCartCustomer, setPaymentMethodToCart } from '#/services/cart';
import { getScreensAndSettings } from '#/services/content';

import { skuOf } from '../../../../../backend/data/products';
import { testBackend } from '../../../../../backend/testing';
import { useInstallments } from './useInstallments';

const { faults } = testBackend();
const toastShown = jest.spyOn(toast, 'show');
const [pearl, dunes] = ['4111 1111 1111 1111', '5123 4511 1111 1111'];

const buy = (qty: number) => addToCartCustomer({ items: [{ sku: skuOf('sofa', 'sand'), qty }] });
/** A third of the total, rounded up. */
const monthly = () =>
  (Math.ceil((store.getState().cart.cartData.grandTotal! * 100) / 3) / 100).toFixed(2);

async function openCard() {
  await getScreensAndSettings({ language: 'en', country: 'ae' });
  await buy(1);
  await setPaymentMethodToCart({ paymentMethodCode: 'payfort' });
  const rendered = renderHookWithProviders(useInstallments, pearl);
  const now = () => rendered.result.current;
  await waitFor(() => expect(now().issuer?.issuer_code).toBe('pearl'));
  act(() => now().choose(now().issuer?.plan_details?.[0]));
  /** What an order that is placed now agrees to. */
  const agree = () => {
    const goOn = jest.fn();
    act(() => now().withValidPlan(goOn));
    return goOn.mock.calls.map(([chosen]) => chosen?.plan.amountPerMonth);
  };
  return { now, agree, type: rendered.rerender };
}

test('a plan stays while the total changes, and is only agreed to at the amounts of now', async () => {
  const { now, agree, type } = await openCard();
  expect(agree()).toEqual([monthly()]);

  const { cartData } = store.getState().cart;
  act(() => void store.dispatch(setCartData({ ...cartData, grandTotal: 900 })));
  expect(now().isLoading).toBe(true);
  expect(agree()).toEqual([]);
  expect(toastShown).toHaveBeenCalledTimes(1);
  await waitFor(() => expect(now().isLoading).toBe(false));
  expect(agree()).toEqual([monthly()]);

  type(dunes);
  expect(now().issuer?.issuer_code).toBe('dunes');
  expect(now().chosen).toBeUndefined();
});

test('who has chosen a plan that is gone hears of it before all is paid at once', async () => {
  const { now, agree } = await openCard();
  faults.set({ service: 'payments', operation: '/gateway/installments/list', kind: 'down' });
  await act(() => buy(2));
  await waitFor(() => expect(now().isLoading).toBe(false));
  toastShown.mockClear();
  expect(agree()).toEqual([]);
  expect(toastShown).toHaveBeenCalledTimes(1);
  expect(agree()).toEqual([undefined]);
});
