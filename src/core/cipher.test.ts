/*
 * Checks the cipher against real OpenSSL output and by decrypting its own.
 */
import { decrypt, encrypt } from './cipher';

// printf 'BB-100234 طلب' | openssl enc -aes-256-cbc -md md5 -pass pass:6c6f63616c2073686f703a -base64 -A
const passphrase = '6c6f63616c2073686f703a';
const opensslOutput = 'U2FsdGVkX1+UxfDwdakbSS7KaAGozlczWc8OTt3G4ktC23H2KgIOSbHDhZa0kuJJ';

test('decrypt reads OpenSSL output, and throws for a wrong passphrase or format', () => {
  expect(decrypt(passphrase, opensslOutput)).toBe('BB-100234 طلب');
  expect(() => decrypt('another', opensslOutput)).toThrow();
  // This is valid base64, but lacks the `Salted__` marker.
  expect(() => decrypt(passphrase, btoa('no salted text'))).toThrow();
});

test('encrypt writes the OpenSSL format, with a new salt each time', () => {
  const encrypted = encrypt(passphrase, 'BB-100234');
  expect(atob(encrypted)).toMatch(/^Salted__/);
  expect(decrypt(passphrase, encrypted)).toBe('BB-100234');
  expect(encrypt(passphrase, 'BB-100234')).not.toBe(encrypted);
});

test('encrypt accepts an empty text and passphrase', () => {
  // The marker (8 bytes), the salt (8) and one block of padding (16) make 32 bytes, or 44 base64
  // characters.
  expect(encrypt('', '')).toHaveLength(44);
});
