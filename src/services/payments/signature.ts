import { postToGateway, getCountryGatewaySettings } from './gateway';

interface SignatureRequest {
  command: 'TOKENIZATION' | 'GET_INSTALLMENTS_PLANS';
  language: string;
  return_url?: string;
  merchant_reference?: string;
  amount?: string;
  currency?: string;
  customer_email?: string;
  remember_me?: 'YES';
}

/**
 * Signs what is about to go to the card provider. The secret for it stays with the payments gateway;
 * nothing goes out unsigned.
 */
export async function remoteSignature(request: SignatureRequest): Promise<string> {
  const { signature_data } = await postToGateway<{ signature_data?: string }>(
    getCountryGatewaySettings().payfortSignatureEndpoint,
    { amount: '', currency: '', customer_email: '', ...request },
  );
  if (!signature_data) throw new Error('The payments gateway gave no signature');
  return signature_data;
}
