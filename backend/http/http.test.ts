import { testBackend } from '../testing';

const { requestGraphql, requestRest, faults, shop } = testBackend();

test('a service is as bad as a test wants it, for as long as it wants', async () => {
  const question = () =>
    requestGraphql('content', 'query Settings { screensCollection { items { screenName } } }');
  const unspoilt = await question().catch((error) => error);

  faults.set({ service: 'content', operation: 'getPage', kind: 'down' });
  faults.set({ service: 'content', kind: 'refuse', message: 'Not today', times: 1 });
  await expect(question()).rejects.toThrow('Not today');

  faults.set({ service: 'content', operation: 'Settings', kind: 'empty', times: 1 });
  expect(await question()).toEqual({ screensCollection: null });

  faults.set({ service: '*', operation: 'screensCollection', kind: 'nonsense', times: 1 });
  await expect(question()).rejects.toThrow('JSON');

  expect(await question().catch((error) => error)).toEqual(unspoilt);
});

test('the shop is steered from outside', async () => {
  await requestRest('/control/clock', { minutes: 60 * 24 });
  expect(shop.now().getTime()).toBeGreaterThan(Date.now() + 23 * 60 * 60_000);

  await requestRest('/control/faults', { service: 'stores', kind: 'refuse', message: 'Closed' });
  expect((await requestRest('/stores/anything')).body).toMatchObject({
    code: 400,
    message: 'Closed',
  });

  await requestRest('/control/reset', {});
  expect((await requestRest('/stores/anything')).status).toBe(404);
  expect(shop.now().getTime()).toBeLessThan(Date.now() + 1000);
});
