import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { createElement } from 'react';
import { Linking, NativeModules, Platform } from 'react-native';
import { Commands } from 'react-native-webview/lib/RNCWebViewNativeComponent';

import { WebView, type WebViewProps } from '#/platform/webView';

const mockRequest = jest.fn();
const mockGet = async () => ({ granted: false });
jest.mock('expo-image-picker', () => ({
  getCameraPermissionsAsync: () => mockGet(),
  requestCameraPermissionsAsync: () => mockRequest(),
}));
jest.mock('expo-location', () => ({
  getForegroundPermissionsAsync: () => mockGet(),
  requestForegroundPermissionsAsync: () => mockRequest(),
}));

const isAndroid = Platform.OS === 'android';
const shop = 'https://shop.test';

const decide = jest.fn<void, [boolean, number]>();
Object.assign(NativeModules.RNCWebViewModule, { shouldStartLoadWithLockIdentifier: decide });

const goBack = jest.spyOn(Commands, 'goBack').mockReturnValue();
const injectJavaScript = jest.spyOn(Commands, 'injectJavaScript').mockReturnValue();

const handlers = {
  shouldOpenUrl: jest.fn((url: string) => !url.includes('/p/')),
  onOpenWindow: jest.fn(),
  onUnsupportedLink: jest.fn(),
  onNavigate: jest.fn(),
  onLoadStart: jest.fn(),
  onLoadEnd: jest.fn(),
  onLoadError: jest.fn(),
  onReload: jest.fn(),
};

const findWebView = () =>
  screen.UNSAFE_root.find(({ type }: { type: unknown }) => type === 'RNCWebView');

function emit(eventName: string, nativeEvent: object) {
  const event = { nativeEvent, persist() {}, isDefaultPrevented: () => true, preventDefault() {} };
  fireEvent(findWebView(), eventName, event);
}

/** Opens a link, or follows a redirect. Returns false if that’s prevented. */
function request(url: string, details: object = {}) {
  emit('shouldStartLoadWithRequest', { url, lockIdentifier: 1, ...details });
  const isAllowed = decide.mock.lastCall?.[0];
  if (isAllowed && !isAndroid) emit('loadingStart', { url, canGoBack: true, loading: false });
  // Chromium reports refused URLs as finished.
  if (!isAllowed && isAndroid) emit('loadingFinish', { url, canGoBack: true, loading: false });
  return isAllowed;
}

function load(url: string, canGoBack = true) {
  // iOS reports the start before the previous page is left.
  emit('loadingStart', { url, canGoBack, loading: isAndroid });
  emit('loadingFinish', { url, canGoBack, loading: false });
}

/** A script changes the URL without loading a page. */
const changeUrl = (url: string, canGoBack = true) =>
  emit(isAndroid ? 'loadingStart' : 'loadingFinish', { url, canGoBack, loading: false });

const open = (props: Partial<WebViewProps> = {}) =>
  render(createElement(WebView, { url: shop, label: '', ...handlers, ...props }));

beforeEach(() => jest.clearAllMocks());

test('the native view receives the scroll deceleration as a number, as Android crashes otherwise', () => {
  open();
  expect(findWebView().props.decelerationRate).toBe(0.998);
});

test('redirects of the first page are followed, and later links can be prevented', () => {
  open({ shouldOpenUrl: () => false });
  expect(request(`${shop}/en`)).toBe(true);
  load(`${shop}/en`, false);
  // The page removes a parameter from its URL.
  changeUrl(`${shop}/en/privacy`, false);
  expect(request(`${shop}/en/privacy#contact`)).toBe(true);
  handlers.onLoadEnd.mockClear();
  expect(request(`${shop}/en/terms`)).toBe(false);
  expect(handlers.onLoadEnd).toHaveBeenCalled();
});

test('links can be prevented before the first page has loaded completely', () => {
  open();
  emit('loadingStart', { url: shop, canGoBack: false, loading: true });
  expect(request(`${shop}/p/chair-1`, isAndroid ? {} : { navigationType: 'click' })).toBe(false);
});

test('a link that redirects to a product opens it once, and the page stays', () => {
  open();
  load(shop, false);
  expect(request(`${shop}/offer`)).toBe(true);
  expect(request(`${shop}/p/chair-1`)).toBe(false);
  const urls = handlers.shouldOpenUrl.mock.calls.flat();
  expect(urls.filter((url) => url.includes('/p/'))).toHaveLength(1);
  expect(goBack).not.toHaveBeenCalled();

  changeUrl(`${shop}/p/chair-1`);
  expect(goBack).toHaveBeenCalledTimes(1);
});

test('a URL that redirects is reported, as it may contain the result of a payment', () => {
  open();
  load(shop, false);
  request(`${shop}/order/success`);
  request(`${shop}/thanks`);
  load(`${shop}/thanks`);
  const urls = handlers.onNavigate.mock.calls.map(([{ url }]) => url);
  expect(urls).toContain(`${shop}/order/success`);
});

test('a link to a product that a script opens can be prevented, too', () => {
  open();
  load(shop, false);
  changeUrl(`${shop}/chairs`);
  expect(goBack).not.toHaveBeenCalled();

  changeUrl(`${shop}/p/chair-1`);
  changeUrl(`${shop}/p/chair-1`);
  expect(handlers.shouldOpenUrl.mock.calls).toEqual([[`${shop}/chairs`], [`${shop}/p/chair-1`]]);
  expect(goBack).toHaveBeenCalledTimes(1);
});

test('navigation within a page, which doesn’t end, isn’t reported as loading', () => {
  open();
  load(shop, false);
  handlers.onLoadStart.mockClear();
  emit('loadingStart', { url: `${shop}#delivery`, canGoBack: true, loading: false });
  changeUrl(`${shop}/chairs`);
  expect(handlers.onLoadStart).not.toHaveBeenCalled();
  load(`${shop}/tables`);
  expect(handlers.onLoadStart).toHaveBeenCalledTimes(1);
});

test('on Android, pages can’t ask for the location before the app’s own questions are answered', async () => {
  const answers: (() => void)[] = [];
  mockRequest.mockImplementation(() => new Promise<void>((resolve) => answers.push(resolve)));
  open({ geolocationEnabled: true });
  for (const count of isAndroid ? [1, 2] : []) {
    await waitFor(() => expect(answers).toHaveLength(count));
    expect(findWebView().props.geolocationEnabled).toBe(false);
    answers.at(-1)!();
  }
  await waitFor(() => expect(findWebView().props.geolocationEnabled).toBe(true));
});

test('a link to another app that isn’t supported is reported, and doesn’t open', () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  open();
  load(shop, false);
  expect(request('intent://arvr.test/viewer#Intent;scheme=https;end')).toBe(false);
  request('tel:800700');
  return waitFor(() => {
    expect(openURL.mock.calls).toEqual([['tel:800700']]);
    expect(handlers.onUnsupportedLink).toHaveBeenCalledTimes(1);
  });
});

test('payment pages open terms in a new window, and the apps of banks', async () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockRejectedValue(new Error('Not installed'));
  open({ isPaymentPage: true });
  load(shop, false);
  emit('openWindow', { targetUrl: `${shop}/terms` });
  expect(handlers.onOpenWindow).toHaveBeenCalledWith(`${shop}/terms`);

  const fallback = 'S.browser_fallback_url=https%3A%2F%2Fbank.test%2Fpay';
  expect(request(`intent://pay#Intent;scheme=bank;${fallback};end`)).toBe(false);
  await waitFor(() => expect(injectJavaScript).toHaveBeenCalled());
  expect(openURL.mock.calls).toEqual([['bank://pay']]);
  expect(injectJavaScript.mock.lastCall?.[1]).toContain('location.href = "https://bank.test/pay"');
});

test('a page that the system has killed is reloaded, and the app knows', () => {
  const reload = jest.spyOn(Commands, 'reload').mockReturnValue();
  open();
  load(shop, false);
  const view = findWebView();
  emit(isAndroid ? 'renderProcessGone' : 'contentProcessDidTerminate', { didCrash: false });
  expect(handlers.onReload).toHaveBeenCalledTimes(1);
  // Android destroys the view.
  expect(findWebView() !== view).toBe(isAndroid);
  expect(reload).toHaveBeenCalledTimes(isAndroid ? 0 : 1);
});

test('a link to an app that Android loads as a page doesn’t end the payment', () => {
  open();
  emit('loadingError', { url: 'bank://pay', code: -10, loading: false });
  expect(handlers.onLoadError).toHaveBeenCalledTimes(isAndroid ? 0 : 1);
  expect(goBack).toHaveBeenCalledTimes(isAndroid ? 1 : 0);
});
