import { loadChunk } from '#/core/loadChunk';
import { logError } from '#/core/report';

/** Proves to the customer service that a request comes from the app, and when it was made. */
export const generateVlRCToken = (passphrase: string) =>
  generateEncryptedCode(passphrase, JSON.stringify({ verified: true, date: Date.now() }));

/**
 * A text that only a service with the same passphrase can read; nothing when sealing it fails. What
 * it takes may not load: then it fails as any call does without the connection.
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
