import { createHmac, randomUUID } from 'node:crypto';

import type { RestContext } from '../../http/rest';
import { defineState, ApiError } from '../../shop/state';
import type { Shop } from '../../shop/state';

type Fields = RestContext['body'];

/** Shared by the gateway and the card provider. */
const secret = defineState(() => ({ phrase: randomUUID() }));

/** Signs all fields that have a value. */
const sign = (shop: Shop, fields: Fields): string =>
  createHmac('sha256', secret(shop).phrase)
    .update(
      JSON.stringify(
        Object.entries(fields)
          .filter(([, value]) => value)
          .toSorted(),
      ),
    )
    .digest('hex');

/** The gateway signs requests for the app. The tokenisation page has no currency. */
export const signForApp = (shop: Shop, { currency, ...fields }: Fields) =>
  sign(shop, fields.command === 'TOKENIZATION' ? fields : { currency, ...fields });

/** Rejects requests whose fields differ from those that the gateway signed. */
export function requireSignature(shop: Shop, fields: Fields, signature: unknown) {
  if (signature !== sign(shop, fields)) throw new ApiError('Signature mismatch');
}
