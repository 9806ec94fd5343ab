import { testBackend } from '../backend/testing';
import { bringToForeground, findText, start, waitForRestart } from './app';

testBackend();

const mockLocale = { languageCode: 'en', regionCode: 'US' };
jest.mock('expo-localization', () => ({ getLocales: () => [mockLocale] }));

test.each([
  ['a fatal error', () => ErrorUtils.getGlobalHandler()(new Error('The map has no size'), true)],
  ['a change of the device language', () => void (mockLocale.languageCode = 'ar')],
])('%s restarts the app on return, but doesn’t interrupt payments', async (_cause, trigger) => {
  // In development, uncaught errors are only shown on screen.
  Object.assign(globalThis, { __DEV__: false });
  const restarted = waitForRestart();
  await start();
  await findText('UAE');
  const { goBack, push } = require('#/core/routes');
  trigger();
  push('CreateSummary', { paymentCode: 'tap', orderToken: '1' });
  bringToForeground();
  goBack();
  bringToForeground('inactive');
  expect(globalThis.expo.reloadAppAsync).not.toHaveBeenCalled();

  bringToForeground();
  await restarted;
});
