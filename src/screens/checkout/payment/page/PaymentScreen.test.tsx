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

test('a reported result survives a return page that can’t be loaded, unlike a page before it', async () => {
  jest.mocked(resolvePayment).mockResolvedValue('unpaid');
  renderScreen('CreateSummary', PaymentScreen, {
    orderToken: 'order',
    paymentCode: 'payfort',
    threeDSecureUrl: 'https://bank.test',
  });
  await waitFor(() => expect(WebView).toHaveBeenCalled());
  navigate('https://bank.test/pay');
  act(() => getPage().onLoadError?.());
  fireEvent.press(await screen.findByText('Try again'));
  expect(resolvePayment).not.toHaveBeenCalled();

  navigate('https://shop.test/order/failure?message=Declined');
  navigate('https://shop.test/');
  act(() => getPage().onLoadError?.());
  await waitFor(() => expect(resolvePayment).toHaveBeenCalled());
  const result = expect.objectContaining({ status: 'failure', message: 'Declined' });
  expect(jest.mocked(resolvePayment).mock.calls).toEqual([['order', result]]);
});
