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
const [pearlCard, dunesCard] = ['4111 1111 1111 1111', '5123 4511 1111 1111'];

const buy = (qty: number) => addToCartCustomer({ items: [{ sku: skuOf('sofa', 'sand'), qty }] });
const getMonthlyAmount = () =>
  (Math.ceil((store.getState().cart.cartData.grandTotal! * 100) / 3) / 100).toFixed(2);

async function renderInstallments() {
  await getScreensAndSettings({ language: 'en', country: 'ae' });
  await buy(1);
  await setPaymentMethodToCart({ paymentMethodCode: 'payfort' });
  const rendered = renderHookWithProviders(useInstallments, pearlCard);
  const getCurrent = () => rendered.result.current;
  await waitFor(() => expect(getCurrent().issuer?.issuer_code).toBe('pearl'));
  act(() => getCurrent().selectPlan(getCurrent().issuer?.plan_details?.[0]));
  /** Returns the monthly amount that an order placed now would agree to. */
  const submit = () => {
    const onSubmit = jest.fn();
    act(() => getCurrent().submitWithPlan(onSubmit));
    return onSubmit.mock.calls.map(([details]) => details?.plan?.amountPerMonth);
  };
  return { getCurrent, submit, changeCardNumber: rendered.rerender };
}

test('the selected plan is kept when the total changes, and can’t be submitted until its amounts are updated', async () => {
  const { getCurrent, submit, changeCardNumber } = await renderInstallments();
  expect(submit()).toEqual([getMonthlyAmount()]);

  const { cartData } = store.getState().cart;
  act(() => void store.dispatch(setCartData({ ...cartData, grandTotal: 900 })));
  expect(getCurrent().isLoading).toBe(true);
  expect(submit()).toEqual([]);
  expect(toastShown).toHaveBeenCalledTimes(1);
  await waitFor(() => expect(getCurrent().isLoading).toBe(false));
  expect(submit()).toEqual([getMonthlyAmount()]);

  changeCardNumber(dunesCard);
  expect(getCurrent().issuer?.issuer_code).toBe('dunes');
  expect(getCurrent().selected).toBeUndefined();
});

test('a plan that’s no longer available is reported before the full amount is charged', async () => {
  const { getCurrent, submit } = await renderInstallments();
  faults.set({ service: 'payments', operation: '/gateway/installments/list', kind: 'down' });
  await act(() => buy(2));
  await waitFor(() => expect(getCurrent().isLoading).toBe(false));
  toastShown.mockClear();
  expect(submit()).toEqual([]);
  expect(toastShown).toHaveBeenCalledTimes(1);
  expect(submit()).toEqual([undefined]);
});
