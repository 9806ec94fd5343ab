import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import type { IosPKToken } from '@rnw-community/react-native-payments';

import { http } from '#/platform/http';

import type { PurchaseRequest } from './types';

type Fields = Record<string, string | Record<string, string>>;

/** The provider's word for a purchase that went through. */
const PURCHASED = '14';

/** Has the card provider charge what the wallet has allowed. Fails unless it says that it did. */
export async function purchase(request: PurchaseRequest, token: IosPKToken) {
  const { sha_request_phrase, sha_response_phrase, payfortPurchaseApi, isLive } = request;
  const fields = fieldsOf(request, token);
  const answer = await http<Partial<Record<string, string>>>(
    payfortPurchaseApi || provider(isLive),
    '',
    {
      method: 'POST',
      body: { ...fields, ...signFields(fields, sha_request_phrase) },
    },
  );
  const { signature, ...said } = answer;
  const isGenuine = signature === signFields(said as Fields, sha_response_phrase).signature;
  const isOurs =
    said.merchant_reference === request.merchant_reference && said.amount === request.amount;
  if (
    said.status !== PURCHASED ||
    !said.fort_id ||
    !isOurs ||
    (sha_response_phrase && !isGenuine)
  ) {
    throw new Error(`The wallet's payment ended with status ${said.status}`);
  }
  return { fort_id: said.fort_id };
}

const provider = (isLive: boolean) =>
  `https://${isLive ? '' : 'sb'}paymentservices.payfort.com/FortAPI/paymentApi`;

function fieldsOf(request: PurchaseRequest, { paymentData, paymentMethod }: IosPKToken): Fields {
  const { header } = paymentData;
  return given({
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

const given = (fields: object) =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => value)) as Fields;

/** Both sides sign all fields, in the order of their names, between two times the phrase they share. */
export function signFields(fields: Fields, phrase: string): { signature?: string } {
  if (!phrase) return {};
  const text = Object.entries(fields)
    .sort(([one], [other]) => (one < other ? -1 : 1))
    .map(([name, value]) => `${name}=${written(value)}`)
    .join('');
  return { signature: bytesToHex(sha256(utf8ToBytes(phrase + text + phrase))) };
}

function written(value: Fields[string]) {
  if (typeof value === 'string') return value;
  const parts = Object.entries(value).map(([name, part]) => `${name}=${part}`);
  return `{${parts.join(', ')}}`;
}
