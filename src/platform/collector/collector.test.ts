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

const delivered = () => {
  const [address, request] = send.mock.lastCall ?? [];
  const { records } = JSON.parse(String(request?.body));
  return [address, records.map(({ event }: { event: string }) => event)];
};

test('records go out together, and those that were not delivered with the next', async () => {
  send.mockRejectedValueOnce(new Error('offline')).mockResolvedValue(Response.json({}));
  queueRecord('analytics', { event: 'first' });
  queueRecord('analytics', { event: 'second' });
  expect(send).not.toHaveBeenCalled();

  await jest.runAllTimersAsync();
  expect(send).toHaveBeenCalledTimes(1);

  queueRecord('analytics', { event: 'third' });
  await jest.runAllTimersAsync();
  expect(send).toHaveBeenCalledTimes(2);
  expect(delivered()).toEqual(['http://shop.test/collect/analytics', ['first', 'second', 'third']]);
});

test('a record that cannot be written down harms nobody', async () => {
  const circular: Record<string, unknown> = {};
  circular.self = circular;
  expect(() => queueRecord('crash', circular)).not.toThrow();
});
