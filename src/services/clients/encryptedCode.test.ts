import { decrypt } from '#/core/cipher';

import { generateVlRCToken } from './encryptedCode';
import { measureServerTime } from './serverTime';

test('the cipher is loaded again if the first attempt failed', async () => {
  let attempts = 0;
  jest.doMock('#/core/cipher', () => {
    attempts += 1;
    if (attempts === 1) throw new Error('No connection');
    return jest.requireActual('#/core/cipher');
  });
  expect(await generateVlRCToken('secret')).toMatch(/^U2FsdGVk/);
});

test('a request token has the server’s time if the device’s clock is wrong', async () => {
  const date = new Date(Date.now() - 5 * 60 * 60_000);
  jest
    .spyOn(globalThis, 'fetch')
    .mockResolvedValue(Response.json({}, { headers: { date: date.toUTCString() } }));
  await measureServerTime();
  const claims = JSON.parse(decrypt('secret', (await generateVlRCToken('secret')) ?? ''));
  expect(Math.abs(claims.date - date.getTime())).toBeLessThan(2000);
});
