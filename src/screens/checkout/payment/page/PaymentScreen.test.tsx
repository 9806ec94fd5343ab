import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { renderScreen } from '#/components/testing';
import { WebView, type WebViewProps } from '#/platform/webView';
import { resolvePayment } from '#/screens/cart/resolvePayment';

import { PaymentScreen } from './PaymentScreen';

jest.mock('#/platform/webView', () => ({ WebView: jest.fn(() => null) }));
jest.mock('#/screens/cart/resolvePayment', () => ({ resolvePayment: jest.fn() }));

const getPage = () => jest.mocked(WebView).mock.lastCall?.[0] as WebViewProps;
const navigate = (url: string) =>
  act(() => getPage().onNavigate?.({ url, canGoBack: true, isLoading: true }));

async function openPaymentPage() {
  jest.clearAllMocks();
  jest.mocked(resolvePayment).mockResolvedValue('unpaid');
  renderScreen('CreateSummary', PaymentScreen, {
    orderToken: 'order',
    paymentCode: 'payfort',
    threeDSecureUrl: 'https://bank.test',
  });
  await waitFor(() => expect(WebView).toHaveBeenCalled());
  navigate('https://bank.test/pay');
}

const failureUrl = 'https://shop.test/order/failure?message=Declined';

test('a reported result survives a return page that can’t be loaded', async () => {
  await openPaymentPage();
  navigate(failureUrl);
  navigate('https://shop.test/');
  act(() => getPage().onLoadError?.());
  act(() => getPage().onLoadEnd?.());
  await waitFor(() => expect(resolvePayment).toHaveBeenCalled());
  const result = expect.objectContaining({ status: 'failure', message: 'Declined' });
  expect(jest.mocked(resolvePayment).mock.calls).toEqual([['order', result]]);
});

test.each([
  ['has loaded', () => getPage().onLoadEnd?.(), 500],
  ['takes too long', () => {}, 5000],
])('a payment is settled once its return page %s', async (_, endLoad, delay) => {
  await openPaymentPage();
  jest.useFakeTimers();
  navigate(failureUrl);
  jest.advanceTimersByTime(3000);
  // iOS also reports a URL that a script opens as loaded, before it sends the request.
  act(() => getPage().onNavigate?.({ url: failureUrl, canGoBack: true, isLoading: false }));
  expect(resolvePayment).not.toHaveBeenCalled();
  act(endLoad);
  act(() => jest.advanceTimersByTime(delay));
  expect(resolvePayment).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});

async function retry() {
  act(() => getPage().onLoadError?.());
  fireEvent.press(await screen.findByText('Try again'));
}

test.each([
  ['the customer', retry],
  ['the system', () => getPage().onReload?.()],
])('a failure proves nothing after %s has reloaded the payment page', async (_, reload) => {
  await openPaymentPage();
  await reload();
  expect(resolvePayment).not.toHaveBeenCalled();
  navigate(failureUrl);
  act(() => getPage().onLoadEnd?.());
  await waitFor(() => expect(resolvePayment).toHaveBeenCalled());
  expect(jest.mocked(resolvePayment).mock.lastCall?.[1].status).toBe('unknown');
});
