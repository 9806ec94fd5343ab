import type * as Testing from '@testing-library/react-native/pure';

let testing: typeof Testing;

/** Begins a run of the app, as a tap on its icon does: it knows what the phone has kept. */
export async function start() {
  await testing?.cleanupAsync();
  jest.resetModules();
  testing = require('@testing-library/react-native/pure');
  testing.configure({ asyncUtilTimeout: 100_000 });

  const { fetch } = globalThis;
  require('../index');
  // The app loads this by itself and would only say that it could not: this tells why.
  require('#/navigation/Shop');
  const { Root } = require('#/navigation/Root');
  // Packages bring a `fetch` of their own, which knows nothing of the shop of a test.
  globalThis.fetch = fetch;
  testing.render(require('react').createElement(Root));
}

afterAll(() => testing.cleanupAsync());

// The app draws at its own pace, as on a phone.
Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });

export const see = (text: string) => testing.screen.findByText(text);

/** What came last lies on top. */
export async function press(label: string) {
  const found = await testing.screen.findAllByLabelText(label);
  testing.fireEvent.press(found.at(-1)!);
}

export async function type(placeholder: RegExp, text: string) {
  testing.fireEvent.changeText(await testing.screen.findByPlaceholderText(placeholder), text);
}
