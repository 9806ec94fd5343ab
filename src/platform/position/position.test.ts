import { MAX_AGE, dedupeRequests } from './shared';

const dubai = { latitude: 25.2, longitude: 55.3 };

test('all who wait share one question, and ask again when its answer is too old', async () => {
  const find = jest.fn(async () => dubai);
  const ask = dedupeRequests(find);
  expect(await Promise.all([ask(), ask()])).toEqual([dubai, dubai]);
  await ask();
  expect(find).toHaveBeenCalledTimes(1);

  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + MAX_AGE + 1);
  await ask();
  expect(find).toHaveBeenCalledTimes(2);
});

test('a refusal or a failure is not kept', async () => {
  const find = jest.fn(async () => dubai as typeof dubai | undefined);
  const ask = dedupeRequests(find);
  find.mockResolvedValueOnce(undefined).mockRejectedValueOnce(new Error('No signal'));
  expect(await ask()).toBeUndefined();
  await expect(ask()).rejects.toThrow('No signal');
  expect(await ask()).toEqual(dubai);
});
