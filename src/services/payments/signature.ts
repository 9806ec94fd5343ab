import { env } from '#/core/config/env';
import { http, joinAddress } from '#/platform/http';

/**
 * Signs what is about to go to the card provider. The secret for it stays with the payments gateway;
 * nothing goes out unsigned.
 */
export async function remoteSignature(
  request: { command: string; language: string; amount?: string; currency?: string },
  endpoint = joinAddress(env.VL_PAYMENT_SERVICE, '/gateway/payfortsignature'),
): Promise<string> {
  const { signature_data } = await http<{ signature_data?: string }>(endpoint, '', {
    method: 'POST',
    body: { amount: '', currency: '', customer_email: '', ...request },
  });
  if (!signature_data) throw new Error('The payments gateway gave no signature');
  return signature_data;
}
