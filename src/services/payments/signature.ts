import { postToGateway, getCountryGatewaySettings } from './gateway';

interface SignatureRequest {
  command: 'TOKENIZATION' | 'GET_INSTALLMENTS_PLANS';
  language: string;
  return_url?: string;
  merchant_reference?: string;
  amount?: string;
  currency?: string;
  token_name?: string;
  customer_name?: string;
  remember_me?: 'YES';
}

/** Signs a request to the card provider. Only the payments gateway has the secret for it. */
export async function remoteSignature(request: SignatureRequest): Promise<string> {
  const { signature_data } = await postToGateway<{ signature_data?: string }>(
    getCountryGatewaySettings().payfortSignatureEndpoint,
    { amount: '', currency: '', customer_email: '', ...request },
  );
  if (!signature_data) throw new Error('The payments gateway returned no signature');
  return signature_data;
}
