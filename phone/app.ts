import type * as Testing from '@testing-library/react-native/pure';

let testing: typeof Testing;

/** A customer is signed in already when the app starts. */
export async function persistSession(token: string) {
  await require('#/core/constants/storageKeys').VL_ONLINE_AUTH_TOKEN.set(token);
}

/** Begins a run of the app, as a tap on its icon does: it knows what the phone has kept. */
export async function start() {
  const { fetch, File, TextDecoder } = globalThis;
  // The run before was ended by the phone: it hears of nothing that it asks on its way out.
  globalThis.fetch = () => new Promise(() => {});
  await testing?.cleanupAsync();
  jest.resetModules();
  testing = require('@testing-library/react-native/pure');
  testing.configure({ asyncUtilTimeout: 100_000 });

  require('react-native').AppState.currentState = 'active';
  require('../index');
  // The app loads this by itself and would only say that it could not: this tells why.
  require('#/navigation/Shop');
  const { Root } = require('#/navigation/Root');
  // Packages bring their own of these, which know nothing of the shop of a test.
  Object.assign(globalThis, { fetch, File, TextDecoder });
  testing.render(require('react').createElement(Root));
}

afterAll(() => testing.cleanupAsync());

// The app draws at its own pace, as on a phone.
Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });

export const findText = (text: string | RegExp) => testing.screen.findByText(text);

export const findImage = (label: string) => testing.screen.findByLabelText(label);

export const waitFor = (check: () => void) => testing.waitFor(check);

/** What a screen reader has been given to read by itself, or was taken to. */
export function getScreenReaderOutput(): string[] {
  const { announceForAccessibilityWithOptions: announce, sendAccessibilityEvent: moveTo } =
    require('react-native').AccessibilityInfo;
  return [
    ...announce.mock.calls.map(([text]: [string]) => text),
    ...moveTo.mock.calls.map(([part]: [Drawn]) => wordsIn(part)),
  ];
}

interface Drawn {
  props: { children?: unknown };
}

const wordsIn = (drawn: unknown): string =>
  typeof drawn === 'object' && drawn && 'props' in drawn
    ? [(drawn as Drawn).props.children].flat(Infinity).map(wordsIn).join('')
    : String(drawn ?? '');

/**
 * Presses what has this label, or shows these words. What came last lies on top; in a list another
 * place may be meant.
 */
export async function press(name: string | RegExp, place = -1) {
  const { queryAllByLabelText, queryAllByText } = testing.screen;
  const found = await testing.waitFor(() => {
    const labelled = queryAllByLabelText(name);
    const all = labelled.length > 0 ? labelled : queryAllByText(name);
    expect(all).not.toHaveLength(0);
    return all;
  });
  testing.fireEvent.press(found.at(place)!);
}

export async function type(placeholder: RegExp, text: string) {
  testing.fireEvent.changeText(await testing.screen.findByPlaceholderText(placeholder), text);
}

/** Android has a button for it; on iPhones screens have their own, and hide that of the phone. */
export async function goBack() {
  if (require('react-native').Platform.OS === 'ios') return press('Back', -2);
  require('#/platform/backButton').backButton.press();
}

/**
 * Has a web view do what a phone's does: it loads its page, goes where that leads, and tells the app.
 * With an answer, the form on the page is sent.
 */
export async function loadWebView(path: string, answer?: string) {
  const view = await findWebView(path);
  const { uri, method, body = answer } = view.props.newSource;
  const headers = { 'content-type': 'application/x-www-form-urlencoded' };
  const page = await fetch(uri, { method: answer ? 'POST' : method, body, headers });
  const url = page.headers.get('location') ?? uri;
  testing.fireEvent(view, 'loadingFinish', { nativeEvent: { url, loading: false } });
}

/** The page does not come. */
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
  props: { newSource: { uri: string } };
}
