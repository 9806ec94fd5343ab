import { decrypt, encrypt } from './cipher';

// printf 'BB-100234 طلب' | openssl enc -aes-256-cbc -md md5 -pass pass:6c6f63616c2073686f703a -base64 -A
const passphrase = '6c6f63616c2073686f703a';
const sealedByOpenssl = 'U2FsdGVkX1+UxfDwdakbSS7KaAGozlczWc8OTt3G4ktC23H2KgIOSbHDhZa0kuJJ';

test('reads what openssl wrote with the passphrase', () => {
  expect(decrypt(passphrase, sealedByOpenssl)).toBe('BB-100234 طلب');
  expect(() => decrypt('another', sealedByOpenssl)).toThrow();
  expect(() => decrypt(passphrase, btoa('no salted text'))).toThrow();
});

test('writes the same format, never twice the same text', () => {
  const sealed = encrypt(passphrase, 'BB-100234');
  expect(atob(sealed)).toMatch(/^Salted__/);
  expect(decrypt(passphrase, sealed)).toBe('BB-100234');
  expect(encrypt(passphrase, 'BB-100234')).not.toBe(sealed);
});

test('encrypts even nothing under no passphrase', () => {
  expect(encrypt('', '')).toHaveLength(44);
});
