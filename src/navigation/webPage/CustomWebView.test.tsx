import { act } from '@testing-library/react-native';
import { useImperativeHandle } from 'react';

import { renderWithProviders } from '#/components/testing';
import { backButton } from '#/platform/backButton';
import { WebView, type WebViewProps } from '#/platform/webView';

import { CustomWebView } from './CustomWebView';

jest.mock('#/platform/webView', () => ({ WebView: jest.fn() }));

let page: WebViewProps;
const webView = { goBack: jest.fn(), injectJavaScript: jest.fn() };

jest.mocked(WebView).mockImplementation(function MockWebView(props) {
  page = props;
  useImperativeHandle(props.ref, () => webView);
  return null as never;
});

let pressBack: () => boolean;
jest.spyOn(backButton, 'addListener').mockImplementation((onBack) => {
  pressBack = onBack;
  return () => {};
});

test('the back button goes back within the page before it leaves the screen', () => {
  renderWithProviders(<CustomWebView url="https://shop.test/one" />);
  expect(pressBack()).toBe(false);

  act(() => page.onNavigate?.({ url: 'https://shop.test/two', canGoBack: true, isLoading: false }));
  expect(pressBack()).toBe(true);
  expect(webView.goBack).toHaveBeenCalledTimes(1);
});

test('cookies of a page are reported as a record, and its other messages are ignored', () => {
  const onJSCookieMessage = jest.fn();
  renderWithProviders(
    <CustomWebView url="https://shop.test" onJSCookieMessage={onJSCookieMessage} />,
  );
  page.onMessage?.('Cookie: _ut=a%20b=; theme=100%');
  page.onMessage?.('height 200');
  expect(onJSCookieMessage.mock.calls).toEqual([[{ _ut: 'a b=', theme: '100%' }]]);
});

test('the site header is hidden again every second until the screen is closed', () => {
  jest.useFakeTimers();
  const { unmount } = renderWithProviders(<CustomWebView url="https://shop.test" />);
  webView.injectJavaScript.mockClear();
  jest.advanceTimersByTime(2000);
  expect(webView.injectJavaScript).toHaveBeenCalledTimes(2);
  unmount();
  jest.advanceTimersByTime(2000);
  expect(webView.injectJavaScript).toHaveBeenCalledTimes(2);
});
