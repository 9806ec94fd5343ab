import { createHmac, randomUUID } from 'node:crypto';

import type { RestContext } from '../../http/rest';
import { defineState, ApiError } from '../../shop/state';
import type { Shop } from '../../shop/state';
import { asString } from '../responses';

/** Shared by the gateway and the card provider. */
const secret = defineState(() => ({ phrase: randomUUID() }));

/** Fields that are part of the signature, by command. */
const signedFields: Record<string, string[]> = {
  TOKENIZATION: ['merchant_reference', 'return_url'],
  GET_INSTALLMENTS_PLANS: ['amount', 'currency'],
};

export const sign = (shop: Shop, command: string, body: RestContext['body']): string =>
  createHmac('sha256', secret(shop).phrase)
    .update(
      [command, ...(signedFields[command] ?? []).map((name) => asString(body[name]))].join('|'),
    )
    .digest('hex');

export function requireSignature({ shop, body }: RestContext, command: string) {
  if (body.signature !== sign(shop, command, body)) throw new ApiError('Signature mismatch');
}
