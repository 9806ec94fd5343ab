import { loadChunk } from '#/core/loadChunk';
import { logError } from '#/core/report';

import { getServerTime } from './serverTime';

/** Proves to the customer service that a request comes from the app, and when it was made. */
export const generateVlRCToken = (passphrase: string) =>
  generateEncryptedCode(passphrase, JSON.stringify({ verified: true, date: getServerTime() }));

/**
 * Returns undefined if the encryption fails. Rejects if the cipher can’t be loaded, like any
 * request without a connection.
 */
export async function generateEncryptedCode(passphrase = '', text = '') {
  const { encrypt } = await loadChunk(() => import('#/core/cipher'));
  try {
    return encrypt(passphrase, text);
  } catch (error) {
    logError(error);
    return undefined;
  }
}
