import { createHash } from 'node:crypto';

import { payments } from '../../data/settings/checkout';
import type { RestContext } from '../../http/rest';
import { sumOf } from '../../shop/bill';
import { fromMinorUnits } from '../../shop/money';
import { orders } from '../../shop/orders';
import { receivePayment } from '../../shop/orders/paying';
import { asString } from '../responses';

const { payfortApplePayRequestPhrase, payfortApplePayResponsePhrase } = payments;

type Fields = RestContext['body'];

/**
 * Where the card provider charges what the wallet of an iPhone has allowed. Both sides sign what they
 * say. As elsewhere, a card that ends in 0002 is declined.
 */
export const applePayRoutes = {
  'POST /payfort/purchase': ({ shop, body }: RestContext) => {
    const { apple_data, apple_signature, apple_header, apple_paymentMethod, ...told } = body;
    const { signature, ...fields } = told;
    const answer = (status: string, response_message: string, more = {}) => {
      const said = { ...fields, status, response_message, ...more };
      return { ...said, signature: signatureOf(said, payfortApplePayResponsePhrase) };
    };

    if (signatureOf(body, payfortApplePayRequestPhrase) !== signature) {
      return answer('00', 'Signature mismatch');
    }
    if (
      !isKnown(fields) ||
      !apple_data ||
      !apple_signature ||
      !Object(apple_header).apple_publicKeyHash
    ) {
      return answer('00', 'Invalid request');
    }
    const order = orders(shop).get(asString(fields.merchant_reference));
    const due = order && Math.round(fromMinorUnits(sumOf(order.bill), order.country) * 100);
    if (order?.state !== 'unpaid' || String(due) !== fields.amount) {
      return answer('00', 'Nothing is to be paid for this reference');
    }
    if (asString(Object(apple_paymentMethod).apple_displayName).endsWith('0002')) {
      return answer('13', 'The card was declined');
    }
    receivePayment(shop, order);
    return answer('14', 'Success', { fort_id: `fort-${order.reference}` });
  },
};

const isKnown = ({ digital_wallet, command, access_code, merchant_identifier }: Fields) =>
  digital_wallet === 'APPLE_PAY' &&
  command === 'PURCHASE' &&
  access_code === payments.payfortApplePayAccessCode &&
  merchant_identifier === payments.payfortApplePayMerchantIdentifier;

function signatureOf({ signature: _signature, ...fields }: Fields, phrase: string): string {
  const write = (value: unknown) =>
    value === Object(value)
      ? `{${Object.entries(value as object)
          .map((part) => part.join('='))
          .join(', ')}}`
      : asString(value);
  const parts = Object.keys(fields)
    .toSorted()
    .map((name) => `${name}=${write(fields[name])}`);
  return createHash('sha256')
    .update([phrase, ...parts, phrase].join(''))
    .digest('hex');
}
