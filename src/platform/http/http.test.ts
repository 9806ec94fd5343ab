import { http, joinUrl } from '.';

const { fetch } = globalThis;
afterAll(() => {
  globalThis.fetch = fetch;
});

const mockResponse = (body: string, status: number) => {
  globalThis.fetch = async () => new Response(body, { status });
};

test.each([
  ['http://shop.test/orders', 'webapi/v1/list'],
  ['http://shop.test/orders', '/webapi/v1/list'],
  ['http://shop.test/orders/', '/webapi/v1/list'],
])('%s and %s are joined with one slash', (base, path) => {
  expect(joinUrl(base, path)).toBe('http://shop.test/orders/webapi/v1/list');
});

test.each([
  { body: '{"message":"Unknown order"}', status: 404, expected: { message: 'Unknown order' } },
  { body: '<!doctype html>', status: 200, expected: '<!doctype html>' },
])(
  'throws without request data on status $status with $body',
  async ({ body, status, expected }) => {
    mockResponse(body, status);
    const request = { headers: { Authorization: 'Bearer secret' }, body: { token: 'secret' } };
    const failure = await http<never>('http://shop.test', '/orders', request).catch(
      (error) => error,
    );

    expect(failure).toMatchObject({ path: '/orders', status, body: expected });
    expect(JSON.stringify({ ...failure, message: failure.message })).not.toContain('secret');
  },
);

test('throws when the request times out', async () => {
  globalThis.fetch = (_address, { signal } = {}) =>
    new Promise((_resolve, reject) => {
      signal?.addEventListener('abort', () => reject(new Error('Aborted')));
    });
  await expect(http('http://shop.test', '/orders', { timeoutMs: 10 })).rejects.toMatchObject({
    path: '/orders',
    message: 'Aborted',
  });
});
