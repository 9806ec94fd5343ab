import { cbc } from '@noble/ciphers/aes.js';
import { bytesToUtf8, concatBytes, randomBytes, utf8ToBytes } from '@noble/ciphers/utils.js';
import { md5 } from '@noble/hashes/legacy.js';

/**
 * Passphrase encryption in the salted format of `openssl enc -aes-256-cbc -md md5`, as base64: what
 * the services that share a passphrase with the app can read.
 */
export function encrypt(passphrase: string, text: string): string {
  const salt = randomBytes(8);
  const sealed = cipher(passphrase, salt).encrypt(utf8ToBytes(text));
  return toBase64(concatBytes(MARKER, salt, sealed));
}

/** Fails for a wrong passphrase and for anything that is not in the salted format. */
export function decrypt(passphrase: string, sealed: string): string {
  const bytes = fromBase64(sealed);
  if (MARKER.some((byte, at) => byte !== bytes[at])) throw new Error('Not a salted cipher text');
  return bytesToUtf8(cipher(passphrase, bytes.subarray(8, 16)).decrypt(bytes.subarray(16)));
}

const MARKER = utf8ToBytes('Salted__');

function cipher(passphrase: string, salt: Uint8Array) {
  const secret = concatBytes(utf8ToBytes(passphrase), salt);
  const first = md5(secret);
  const second = md5(concatBytes(first, secret));
  const iv = md5(concatBytes(second, secret));
  return cbc(concatBytes(first, second), iv);
}

const toBase64 = (bytes: Uint8Array) => btoa(String.fromCharCode(...bytes));
const fromBase64 = (text: string) => Uint8Array.from(atob(text), (sign) => sign.charCodeAt(0));
