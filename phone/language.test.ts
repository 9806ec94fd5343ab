import { testBackend } from '../backend/testing';
import { press, findText, start } from './app';

testBackend();
beforeEach(start);

test('changing the language restarts the app in that language', async () => {
  const restart = new Promise<void>((resolve) => {
    jest.spyOn(globalThis.expo, 'reloadAppAsync').mockImplementation(async () => resolve());
  });
  await press('UAE');
  await press('Me');
  await press('العربية');
  await restart;

  await start();
  await press('كرسي نور بذراعين، خردلي');
  await press('أضف إلى السلة');
  await findText('أُضيف إلى سلتك');
});
