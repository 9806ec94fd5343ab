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
