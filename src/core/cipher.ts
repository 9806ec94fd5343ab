import { cbc } from '@noble/ciphers/aes.js';
import { bytesToUtf8, concatBytes, randomBytes, utf8ToBytes } from '@noble/ciphers/utils.js';
import { md5 } from '@noble/hashes/legacy.js';

/** Encrypts in the format of `openssl enc -aes-256-cbc -md md5 -base64`, which the services expect. */
export function encrypt(passphrase: string, text: string): string {
  const salt = randomBytes(8);
  const encrypted = cipher(passphrase, salt).encrypt(utf8ToBytes(text));
  return toBase64(concatBytes(MARKER, salt, encrypted));
}

/** Throws if the passphrase is wrong or the text isn’t in the salted format. */
export function decrypt(passphrase: string, encrypted: string): string {
  const bytes = fromBase64(encrypted);
  if (MARKER.some((byte, index) => byte !== bytes[index])) throw new Error('Not in OpenSSL format');
  return bytesToUtf8(cipher(passphrase, bytes.subarray(8, 16)).decrypt(bytes.subarray(16)));
}

const MARKER = utf8ToBytes('Salted__');

function cipher(passphrase: string, salt: Uint8Array) {
  const salted = concatBytes(utf8ToBytes(passphrase), salt);
  const first = md5(salted);
  const second = md5(concatBytes(first, salted));
  const iv = md5(concatBytes(second, salted));
  return cbc(concatBytes(first, second), iv);
}

const toBase64 = (bytes: Uint8Array) => btoa(String.fromCharCode(...bytes));
const fromBase64 = (text: string) => Uint8Array.from(atob(text), (char) => char.charCodeAt(0));
