/*
 * Handles purchase requests for Apple Pay. The signature is checked first, then the request
 * fields, the order with its amount, and finally the card. `receivePayment` runs after all of
 * these have passed. Refusals and successes alike go through `createResponse`, which signs them.
 */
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
 * Charges cards that were authorised with Apple Pay. Requests and responses are signed. Cards ending
 * in 0002 are declined, as by the other providers.
 */
export const applePayRoutes = {
  'POST /payfort/purchase': ({ shop, body }: RestContext) => {
    // The Apple Pay data is split off so that it isn’t echoed in the response. It’s still part of
    // the signature check, which uses the whole `body`.
    const { apple_data, apple_signature, apple_header, apple_paymentMethod, ...signedFields } =
      body;
    const { signature, ...fields } = signedFields;
    // Signs the complete response, including the status and extra fields, with a different phrase
    // from the one for requests.
    const createResponse = (status: string, response_message: string, extraFields = {}) => {
      const response = { ...fields, status, response_message, ...extraFields };
      return { ...response, signature: signatureOf(response, payfortApplePayResponsePhrase) };
    };

    if (signatureOf(body, payfortApplePayRequestPhrase) !== signature) {
      return createResponse('00', 'Signature mismatch');
    }
    if (
      !isFromApp(fields) ||
      !apple_data ||
      !apple_signature ||
      !Object(apple_header).apple_publicKeyHash
    ) {
      return createResponse('00', 'Invalid request');
    }
    const order = orders(shop).get(asString(fields.merchant_reference));
    // The amount is expected in hundredths, as text: 325.5 becomes “32550”. Rounding is needed
    // because 1.15 * 100 gives 114.99999999999999.
    const amountDue = order && Math.round(fromMinorUnits(sumOf(order.bill), order.country) * 100);
    if (order?.state !== 'unpaid' || String(amountDue) !== fields.amount) {
      return createResponse('00', 'No payment is due for this reference');
    }
    // Declined before the payment is recorded, so the order stays unpaid.
    if (asString(Object(apple_paymentMethod).apple_displayName).endsWith('0002')) {
      return createResponse('13', 'The card was declined');
    }
    receivePayment(shop, order);
    return createResponse('14', 'Success', { fort_id: `fort-${order.reference}` });
  },
};

const isFromApp = ({ digital_wallet, command, access_code, merchant_identifier }: Fields) =>
  digital_wallet === 'APPLE_PAY' &&
  command === 'PURCHASE' &&
  access_code === payments.payfortApplePayAccessCode &&
  merchant_identifier === payments.payfortApplePayMerchantIdentifier;

/**
 * Joins the sorted fields without separators and puts the phrase at both ends: `b: 2, a: 1` with
 * the phrase “P” gives “Pa=1b=2P”. Sorting makes the result independent of the field order. The
 * signature itself is left out, and nested objects are written as “{x=1, y=2}”.
 */
function signatureOf({ signature: _signature, ...fields }: Fields, phrase: string): string {
  const serialize = (value: unknown) =>
    value === Object(value)
      ? `{${Object.entries(value as object)
          .map((part) => part.join('='))
          .join(', ')}}`
      : asString(value);
  const parts = Object.keys(fields)
    .toSorted()
    .map((name) => `${name}=${serialize(fields[name])}`);
  return createHash('sha256')
    .update([phrase, ...parts, phrase].join(''))
    .digest('hex');
}
