/*
 * Checks, with requests to one test backend that both tests share, how faults and the shop's clock
 * change what callers get.
 */
import { testBackend } from '../testing';

const { requestGraphql, requestRest, faults, shop } = testBackend();

test('faults apply to the given service and operation, for the given number of requests', async () => {
  const fetchSettings = () =>
    requestGraphql('content', 'query Settings { screensCollection { items { screenName } } }');
  // The query may succeed or fail here. Catching the error makes either outcome a value to compare
  // with at the end.
  const expected = await fetchSettings().catch((error) => error);

  // Must not affect the requests below, because their query is named `Settings`.
  faults.set({ service: 'content', operation: 'getPage', kind: 'down' });
  faults.set({ service: 'content', kind: 'refuse', message: 'Not today', times: 1 });
  await expect(fetchSettings()).rejects.toThrow('Not today');

  faults.set({ service: 'content', operation: 'Settings', kind: 'empty', times: 1 });
  expect(await fetchSettings()).toEqual({ screensCollection: null });

  // A fault can also name the root field instead of the query, here for any service.
  faults.set({ service: '*', operation: 'screensCollection', kind: 'nonsense', times: 1 });
  await expect(fetchSettings()).rejects.toThrow('JSON');

  expect(await fetchSettings().catch((error) => error)).toEqual(expected);
});

test('the control API sets faults and the clock', async () => {
  await requestRest('/control/clock', { minutes: 60 * 24 });
  // The clock is 24 hours ahead; comparing with 23 leaves a wide margin.
  expect(shop.now().getTime()).toBeGreaterThan(Date.now() + 23 * 60 * 60_000);

  await requestRest('/control/faults', { service: 'stores', kind: 'refuse', message: 'Closed' });
  expect((await requestRest('/stores/anything')).body).toMatchObject({
    code: 400,
    message: 'Closed',
  });

  expect(await requestRest('/control/faults', { service: 'shops', kind: 'down' })).toMatchObject({
    status: 400,
    body: { message: expect.stringMatching(/Unknown service "shops".* stores,/) },
  });

  await requestRest('/control/faults', { service: '*', kind: 'down' });
  await requestRest('/control/reset', {});
  // A 404 shows that the reset removed the fault for all services.
  expect((await requestRest('/stores/anything')).status).toBe(404);
  expect(shop.now().getTime()).toBeLessThan(Date.now() + 1000);
});
