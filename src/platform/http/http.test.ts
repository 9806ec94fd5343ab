import { http, joinUrl } from '.';

const { fetch } = globalThis;
afterAll(() => {
  globalThis.fetch = fetch;
});

const answering = (body: string, status: number) => {
  globalThis.fetch = async () => new Response(body, { status });
};

test.each([
  ['http://shop.test/orders', 'webapi/v1/list'],
  ['http://shop.test/orders', '/webapi/v1/list'],
  ['http://shop.test/orders/', '/webapi/v1/list'],
])('%s and %s are joined by one slash', (base, path) => {
  expect(joinUrl(base, path)).toBe('http://shop.test/orders/webapi/v1/list');
});

test.each([
  { body: '{"message":"Unknown order"}', status: 404, told: { message: 'Unknown order' } },
  { body: '<!doctype html>', status: 200, told: '<!doctype html>' },
])('an answer of status $status with $body fails the call', async ({ body, status, told }) => {
  answering(body, status);
  const request = { headers: { Authorization: 'Bearer secret' }, body: { token: 'secret' } };
  const failure = await http<never>('http://shop.test', '/orders', request).catch((error) => error);

  expect(failure).toMatchObject({ path: '/orders', status, body: told });
  expect(JSON.stringify({ ...failure, message: failure.message })).not.toContain('secret');
});

test('a service that does not answer in time fails the call', async () => {
  globalThis.fetch = (_address, { signal } = {}) =>
    new Promise((_resolve, reject) => {
      signal?.addEventListener('abort', () => reject(new Error('Aborted')));
    });
  await expect(http('http://shop.test', '/orders', { timeoutMs: 10 })).rejects.toMatchObject({
    path: '/orders',
    message: 'Aborted',
  });
});
