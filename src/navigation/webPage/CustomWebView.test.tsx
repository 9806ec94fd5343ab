import { act } from '@testing-library/react-native';
import { useImperativeHandle } from 'react';

import { renderWithProviders } from '#/components/testing';
import { backButton } from '#/platform/backButton';
import { WebView, type WebViewProps } from '#/platform/webView';

import { CustomWebView } from './CustomWebView';

jest.mock('#/platform/webView', () => ({ WebView: jest.fn() }));

let page: WebViewProps;
const shown = { goBack: jest.fn(), injectJavaScript: jest.fn() };

jest.mocked(WebView).mockImplementation(function ShownPage(props) {
  page = props;
  useImperativeHandle(props.ref, () => shown);
  return null as never;
});

let pressBack: () => boolean;
jest.spyOn(backButton, 'addListener').mockImplementation((onBack) => {
  pressBack = onBack;
  return () => {};
});

test('the back button walks through the pages before it leaves the screen', () => {
  renderWithProviders(<CustomWebView url="https://shop.test/one" />);
  expect(pressBack()).toBe(false);

  act(() => page.onNavigate?.({ url: 'https://shop.test/two', canGoBack: true, isLoading: false }));
  expect(pressBack()).toBe(true);
  expect(shown.goBack).toHaveBeenCalledTimes(1);
});

test('cookies are told as a record, and nothing else that a page says', () => {
  const onJSCookieMessage = jest.fn();
  renderWithProviders(
    <CustomWebView url="https://shop.test" onJSCookieMessage={onJSCookieMessage} />,
  );
  page.onMessage?.('Cookie: _ut=a%20b=; theme=100%');
  page.onMessage?.('height 200');
  expect(onJSCookieMessage.mock.calls).toEqual([[{ _ut: 'a b=', theme: '100%' }]]);
});

test('pages are tidied again each second, until the screen has gone', () => {
  jest.useFakeTimers();
  const { unmount } = renderWithProviders(<CustomWebView url="https://shop.test" />);
  shown.injectJavaScript.mockClear();
  jest.advanceTimersByTime(2000);
  expect(shown.injectJavaScript).toHaveBeenCalledTimes(2);
  unmount();
  jest.advanceTimersByTime(2000);
  expect(shown.injectJavaScript).toHaveBeenCalledTimes(2);
});
