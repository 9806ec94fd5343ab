import { testBackend } from '../backend/testing';
import { findText, press, start, waitForRestart } from './app';

testBackend();

const observedEvents: string[] = [];
Object.assign(globalThis.expo.modules, {
  ExpoNotificationsHandlerModule: {
    startObserving: (event: string) => void observedEvents.push(event),
    stopObserving: (event: string) => void observedEvents.splice(observedEvents.indexOf(event), 1),
  },
});

test('changing the language restarts the app in that language', async () => {
  await start();
  const restarted = waitForRestart();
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
