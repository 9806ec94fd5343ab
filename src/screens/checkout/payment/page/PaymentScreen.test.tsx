import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { renderScreen } from '#/components/testing';
import { WebView, type WebViewProps } from '#/platform/webView';
import { resolvePayment } from '#/screens/cart/resolvePayment';

import { PaymentScreen } from './PaymentScreen';

jest.mock('#/platform/webView', () => ({ WebView: jest.fn(() => null) }));
jest.mock('#/screens/cart/resolvePayment', () => ({ resolvePayment: jest.fn() }));
jest.mock('#/services/payments/pendingPayments', () => ({ getActivePayment: () => true }));

const getPage = () => jest.mocked(WebView).mock.lastCall?.[0] as WebViewProps;
const navigate = (url: string) =>
  act(() => getPage().onNavigate?.({ url, canGoBack: true, isLoading: true }));

test('a reported result survives a return page that can’t be loaded, and a retry', async () => {
  jest.mocked(resolvePayment).mockResolvedValue('unknown');
  renderScreen('CreateSummary', PaymentScreen, {
    orderToken: 'order',
    paymentCode: 'payfort',
    threeDSecureUrl: 'https://bank.test',
  });
  await waitFor(() => expect(WebView).toHaveBeenCalled());
  navigate('https://bank.test/pay');
  navigate('https://shop.test/order/failure?message=Declined&id=A1');
  navigate('https://shop.test/');
  act(() => getPage().onLoadError?.());

  fireEvent.press(await screen.findByText('Try again'));
  await screen.findByText('Try again');
  const result = expect.objectContaining({ errorMessage: 'Declined', transactionId: 'A1' });
  expect(jest.mocked(resolvePayment).mock.calls).toEqual([
    ['order', result],
    ['order', result],
  ]);
});
