import { createHmac, randomUUID } from 'node:crypto';

import type { RestCall } from '../../frame/rest';
import { part, Refusal } from '../../shop/state';
import type { Shop } from '../../shop/state';
import { textOf } from '../answers';

/** Known to the gateway and the card provider alone. */
const secret = part(() => ({ phrase: randomUUID() }));

/** What must not be changed on its way. */
const signed: Record<string, string[]> = {
  TOKENIZATION: ['merchant_reference', 'return_url'],
  GET_INSTALLMENTS_PLANS: ['amount', 'currency'],
};

export const sign = (shop: Shop, command: string, body: RestCall['body']): string =>
  createHmac('sha256', secret(shop).phrase)
    .update([command, ...(signed[command] ?? []).map((name) => textOf(body[name]))].join('|'))
    .digest('hex');

export function requireSignature({ shop, body }: RestCall, command: string) {
  if (body.signature !== sign(shop, command, body)) throw new Refusal('Signature mismatch');
}
