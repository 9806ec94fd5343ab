import { logError } from '#/core/report';

/** Proves to the customer service that a request comes from the app, and when it was made. */
export const generateVlRCToken = (passphrase: string) =>
  generateEncryptedCode(passphrase, JSON.stringify({ verified: true, date: Date.now() }));

/** A text that only a service with the same passphrase can read; nothing when sealing it fails. */
export async function generateEncryptedCode(passphrase = '', text = '') {
  try {
    const { encrypt } = await import('#/core/cipher');
    return encrypt(passphrase, text);
  } catch (error) {
    logError(error);
    return undefined;
  }
}
