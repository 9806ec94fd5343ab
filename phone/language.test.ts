import { testBackend } from '../backend/testing';
import { bringToForeground, findText, press, start } from './app';

testBackend();

const mockLocale = { languageCode: 'en', regionCode: 'US' };
jest.mock('expo-localization', () => ({ getLocales: () => [mockLocale] }));

const reload = jest.spyOn(globalThis.expo, 'reloadAppAsync');
const restart = () =>
  new Promise<void>((resolve) => void reload.mockImplementation(async () => resolve()));

const observedEvents: string[] = [];
Object.assign(globalThis.expo.modules, {
  ExpoNotificationsHandlerModule: {
    startObserving: (event: string) => void observedEvents.push(event),
    stopObserving: (event: string) => void observedEvents.splice(observedEvents.indexOf(event), 1),
  },
});

test('changing the language restarts the app in that language', async () => {
  await start();
  const restarted = restart();
  await press('UAE');
  await press('Me');
  expect(observedEvents).toContain('onHandleNotification');
  await press('العربية');
  await restarted;
  // iOS crashes if the handlers of both launches respond to a notification.
  expect(observedEvents).toEqual([]);

  await start();
  await press('كرسي نور بذراعين، خردلي');
  await press('أضف إلى السلة');
  await findText('أُضيف إلى سلتك');
});

test('changing the device language restarts the app, but not while a payment page is open', async () => {
  await start();
  await findText('تسوق حسب الفئة');
  const restarted = restart();
  reload.mockClear();
  const { goBack, push } = require('#/core/routes');
  push('CreateSummary', { paymentCode: 'tap', orderToken: '1' });
  mockLocale.languageCode = 'ar';
  bringToForeground();
  expect(reload).not.toHaveBeenCalled();

  goBack();
  bringToForeground();
  await restarted;
});
