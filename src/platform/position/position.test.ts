import { MAX_AGE, dedupeRequests } from './shared';

const dubai = { latitude: 25.2, longitude: 55.3 };

test('concurrent calls share one request, whose result is cached until it expires', async () => {
  const find = jest.fn(async () => dubai);
  const findPosition = dedupeRequests(find);
  expect(await Promise.all([findPosition(), findPosition()])).toEqual([dubai, dubai]);
  await findPosition();
  expect(find).toHaveBeenCalledTimes(1);

  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + MAX_AGE + 1);
  await findPosition();
  expect(find).toHaveBeenCalledTimes(2);
});

test('denied and failed requests aren’t cached', async () => {
  const find = jest.fn(async () => dubai as typeof dubai | undefined);
  const findPosition = dedupeRequests(find);
  find.mockResolvedValueOnce(undefined).mockRejectedValueOnce(new Error('No signal'));
  expect(await findPosition()).toBeUndefined();
  await expect(findPosition()).rejects.toThrow('No signal');
  expect(await findPosition()).toEqual(dubai);
});
