import { decrypt } from '#/core/cipher';

import { generateVlRCToken } from './encryptedCode';

test('the cipher is loaded again if the first attempt failed', async () => {
  let attempts = 0;
  jest.doMock('#/core/cipher', () => {
    attempts += 1;
    if (attempts === 1) throw new Error('No connection');
    return jest.requireActual('#/core/cipher');
  });
  expect(await generateVlRCToken('secret')).toMatch(/^U2FsdGVk/);
});

test('a request token has the server’s time, also after the device’s clock was changed', async () => {
  const now = Date.now();
  const date = new Date(now).toUTCString();
  const fetch = jest
    .spyOn(globalThis, 'fetch')
    .mockImplementation(async () => Response.json({}, { headers: { date } }));
  const clock = jest.spyOn(Date, 'now');
  for (const hours of [3, -2]) {
    clock.mockReturnValue(now + hours * 60 * 60_000);
    const claims = JSON.parse(decrypt('secret', (await generateVlRCToken('secret')) ?? ''));
    expect(Math.abs(claims.date - now)).toBeLessThan(2000);
  }
  // A phone may cache the response.
  const urls = fetch.mock.calls.map(([url]) => url);
  expect(new Set(urls).size).toBe(2);
});
