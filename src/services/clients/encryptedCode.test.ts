import { generateVlRCToken } from './encryptedCode';

test('what seals a request is loaded again when it did not come', async () => {
  let tries = 0;
  jest.doMock('#/core/cipher', () => {
    tries += 1;
    if (tries === 1) throw new Error('No connection');
    return jest.requireActual('#/core/cipher');
  });
  expect(await generateVlRCToken('secret')).toMatch(/^U2FsdGVk/);
});
