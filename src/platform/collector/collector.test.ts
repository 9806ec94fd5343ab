const { queueRecord } = jest.requireActual<typeof import('.')>('.');

const { fetch } = globalThis;
const send = jest.fn<Promise<Response>, [string, RequestInit]>();

beforeEach(() => {
  jest.useFakeTimers();
  globalThis.fetch = send as unknown as typeof fetch;
});
afterAll(() => {
  jest.useRealTimers();
  globalThis.fetch = fetch;
});

const getLastRequest = () => {
  const [url, request] = send.mock.lastCall ?? [];
  const { records } = JSON.parse(String(request?.body));
  return [url, records.map(({ event }: { event: string }) => event)];
};

test('records are sent in batches, and failed ones again with the next batch', async () => {
  send.mockRejectedValueOnce(new Error('offline')).mockResolvedValue(Response.json({}));
  queueRecord('analytics', { event: 'first' });
  queueRecord('analytics', { event: 'second' });
  expect(send).not.toHaveBeenCalled();

  await jest.runAllTimersAsync();
  expect(send).toHaveBeenCalledTimes(1);

  queueRecord('analytics', { event: 'third' });
  await jest.runAllTimersAsync();
  expect(send).toHaveBeenCalledTimes(2);
  expect(getLastRequest()).toEqual([
    'http://shop.test/collect/analytics',
    ['first', 'second', 'third'],
  ]);
});

test('a record that can’t be serialised is ignored', async () => {
  const circular: Record<string, unknown> = {};
  circular.self = circular;
  expect(() => queueRecord('crash', circular)).not.toThrow();
});
