import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import type { IosPKToken } from '@rnw-community/react-native-payments';

import { http } from '#/platform/http';

import type { PurchaseRequest, PurchaseResult } from './types';

type Fields = Record<string, string | Record<string, string>>;

const PURCHASE_SUCCESS = '14';

/** Charges an authorised Apple Pay payment. */
export async function purchase(
  request: PurchaseRequest,
  token: IosPKToken,
): Promise<PurchaseResult> {
  const { sha_request_phrase, sha_response_phrase, payfortPurchaseApi, isLive } = request;
  const fields = toPurchaseFields(request, token);
  const response = await http<Partial<Record<string, string>>>(
    payfortPurchaseApi || getDefaultApiUrl(isLive),
    '',
    {
      method: 'POST',
      body: { ...fields, ...signFields(fields, sha_request_phrase) },
    },
  );
  const { signature, ...result } = response;
  if (result.status && result.status !== PURCHASE_SUCCESS) {
    return { message: result.response_message };
  }
  const isGenuine = signature === signFields(result as Fields, sha_response_phrase).signature;
  const matchesOrder =
    result.merchant_reference === request.merchant_reference && result.amount === request.amount;
  if (!result.status || !result.fort_id || !matchesOrder || (sha_response_phrase && !isGenuine)) {
    throw new Error('The Apple Pay purchase returned an invalid response');
  }
  return { fort_id: result.fort_id };
}

const getDefaultApiUrl = (isLive: boolean) =>
  `https://${isLive ? '' : 'sb'}paymentservices.payfort.com/FortAPI/paymentApi`;

function toPurchaseFields(
  request: PurchaseRequest,
  { paymentData, paymentMethod }: IosPKToken,
): Fields {
  const { header } = paymentData;
  return omitEmpty({
    digital_wallet: 'APPLE_PAY',
    command: 'PURCHASE',
    access_code: request.access_code,
    merchant_identifier: request.merchant_identifier,
    merchant_reference: request.merchant_reference,
    amount: request.amount,
    currency: request.currencyType,
    language: request.language,
    customer_email: request.email,
    customer_ip: request.customer_ip,
    apple_data: paymentData.data,
    apple_signature: paymentData.signature,
    apple_header: {
      apple_transactionId: header.transactionId,
      apple_ephemeralPublicKey: header.ephemeralPublicKey,
      apple_publicKeyHash: header.publicKeyHash,
    },
    apple_paymentMethod: {
      apple_displayName: paymentMethod.displayName,
      apple_network: paymentMethod.network,
      apple_type: paymentMethod.type.replace('PKPaymentMethodType', '').toLowerCase(),
    },
  });
}

const omitEmpty = (fields: object) =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => value)) as Fields;

/** The signature is a SHA-256 hash of all fields, sorted by name and enclosed in the shared phrase. */
function signFields(fields: Fields, phrase: string): { signature?: string } {
  if (!phrase) return {};
  const text = Object.entries(fields)
    .sort(([a], [b]) => (a < b ? -1 : 1))
    .map(([name, value]) => `${name}=${formatValue(value)}`)
    .join('');
  return { signature: bytesToHex(sha256(utf8ToBytes(phrase + text + phrase))) };
}

function formatValue(value: Fields[string]) {
  if (typeof value === 'string') return value;
  const parts = Object.entries(value).map(([name, part]) => `${name}=${part}`);
  return `{${parts.join(', ')}}`;
}
