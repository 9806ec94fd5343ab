import type * as Testing from '@testing-library/react-native/pure';

import { submitPaymentPage } from '../backend/testing';

let testing: typeof Testing;

/** A customer is signed in already when the app starts. */
export async function persistSession(token: string) {
  await require('#/core/constants/storageKeys').VL_ONLINE_AUTH_TOKEN.set(token);
}

/** Launches the app from scratch. Stored data persists between launches. */
export async function start() {
  const { fetch, File, TextDecoder } = globalThis;
  // The previous run was killed: requests sent while it unmounts never settle.
  globalThis.fetch = () => new Promise(() => {});
  await testing?.cleanupAsync();
  jest.resetModules();
  testing = require('@testing-library/react-native/pure');
  testing.configure({ asyncUtilTimeout: 100_000 });

  require('react-native').AppState.currentState = 'active';
  require('../index');
  // The app lazy-loads this module and would hide the cause of an error.
  require('#/navigation/Shop');
  const { Root } = require('#/navigation/Root');
  // Restores the test versions, which the app’s packages have replaced with polyfills.
  Object.assign(globalThis, { fetch, File, TextDecoder });
  testing.render(require('react').createElement(Root));
}

afterAll(() => testing.cleanupAsync());

// Renders asynchronously, as on a phone.
Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });

export const findText = (text: string | RegExp) => testing.screen.findByText(text);

export const findImage = (label: string) => testing.screen.findByLabelText(label);

export const waitFor = (check: () => void) => testing.waitFor(check);

/** Announcements, and the text of elements that received accessibility focus. */
export function getScreenReaderOutput(): string[] {
  const { announceForAccessibilityWithOptions: announce, sendAccessibilityEvent: moveTo } =
    require('react-native').AccessibilityInfo;
  return [
    ...announce.mock.calls.map(([text]: [string]) => text),
    ...moveTo.mock.calls.map(([part]: [RenderedElement]) => getTextContent(part)),
  ];
}

interface RenderedElement {
  props: { children?: unknown };
}

const getTextContent = (element: unknown): string =>
  typeof element === 'object' && element && 'props' in element
    ? [(element as RenderedElement).props.children].flat(Infinity).map(getTextContent).join('')
    : String(element ?? '');

/** Presses the element with this label or text. By default the last match, which is on top. */
export async function press(name: string | RegExp, index = -1) {
  const { queryAllByLabelText, queryAllByText } = testing.screen;
  const found = await testing.waitFor(() => {
    const labelled = queryAllByLabelText(name);
    const all = labelled.length > 0 ? labelled : queryAllByText(name);
    expect(all).not.toHaveLength(0);
    return all;
  });
  testing.fireEvent.press(found.at(index)!);
}

export async function type(placeholder: RegExp, text: string) {
  testing.fireEvent.changeText(await testing.screen.findByPlaceholderText(placeholder), text);
}

/** On iPhones, the app is only inactive below system dialogs, such as Apple Pay. */
export function bringToForeground(from: 'background' | 'inactive' = 'background') {
  const { AppState } = require('react-native');
  for (const state of [from, 'active']) {
    AppState.currentState = state;
    for (const [, listener] of AppState.addEventListener.mock.calls) listener(state);
  }
}

/** Resolves when the app restarts itself. `start` launches it again. */
export const waitForRestart = () =>
  new Promise<void>((resolve) => {
    const reload = jest.spyOn(globalThis.expo, 'reloadAppAsync');
    reload.mockReset().mockImplementation(async () => resolve());
  });

/** Uses the system back button on Android, and the screen’s own button on iOS. */
export async function goBack() {
  if (require('react-native').Platform.OS === 'ios') return press('Back', -2);
  require('#/platform/backButton').backButton.press();
}

/** Loads the page of a web view and follows its redirect. With a form body, submits the page’s form. */
export async function loadWebView(path: string, formBody?: string) {
  const view = await findWebView(path);
  const { uri, method, body } = view.props.newSource;
  const headers = { 'content-type': 'application/x-www-form-urlencoded' };
  const page = await (formBody
    ? submitPaymentPage(uri, formBody)
    : fetch(uri, { method, body, headers }));
  const url = new URL(page.headers.get('location') ?? uri);
  testing.fireEvent(view, 'loadingStart', { nativeEvent: { url: url.href, loading: true } });
  // Providers return to the website, which replaces the URL while it loads.
  if (url.href !== uri) url.pathname = url.search = '';
  testing.fireEvent(view, 'loadingFinish', { nativeEvent: { url: url.href, loading: false } });
}

export async function failWebView(path: string) {
  const view = await findWebView(path);
  const { uri: url } = view.props.newSource;
  const nativeEvent = { url, code: -1009, loading: false };
  const event = { nativeEvent, persist() {}, isDefaultPrevented: () => false };
  testing.fireEvent(view, 'loadingError', event);
}

const findWebView = (path: string) =>
  testing.waitFor(() =>
    testing.screen.UNSAFE_root.find(
      ({ type, props }: WebView) => type === 'RNCWebView' && props.newSource.uri.includes(path),
    ),
  );

interface WebView {
  type: unknown;
  props: { newSource: { uri: string; method?: string; body?: string } };
}
