/*
 * Turns card details into tokens and charges orders with them, for two card providers with
 * different response formats. A client first gets a token, from the signed form or the public-key
 * route, and then sends it with an order token to that provider's purchase route. Both purchase
 * routes share `charge` and translate its result: paid and declined are final answers, while a
 * challenge opens a hosted page where the customer confirms the payment.
 */
import { payments } from '../../data/settings/checkout';
import type { RestContext } from '../../http/rest';
import {
  findCardByToken,
  charge,
  tokenizeCard,
  revokeCardToken,
  saveCard,
} from '../../shop/payments/cards';
import { requireOrder } from '../../shop/payments/pages';
import { ApiError } from '../../shop/state';
import { asString } from '../responses';
import { secretOf } from '../serviceTokens';
import { requireFields } from './fields';
import { openPaymentPage } from './pages';
import { requireSignature, signForApp } from './signature';

/** Status codes of the card provider. */
const TOKENISED = '18';
const PURCHASED = '14';
/**
 * Goes with a `3ds_url` that the app has to open. The order stays unpaid until that page is
 * approved.
 */
const REQUIRES_3DS = '20';
const DECLINED = '13';
/**
 * Goes into the redirect URL when the card itself is refused, without a `token_name`.
 */
const INVALID = '00';

export const cardRoutes = {
  'POST /gateway/payfortsignature': ({ shop, body }: RestContext) => ({
    signature_data: signForApp(shop, body),
  }),

  /** The app posts the card form here. The token is returned in the redirect URL. */
  'POST /tokenization': (context: RestContext) => {
    // Comes first because `return_url` is one of the signed fields, so a changed URL is rejected
    // before anything redirects to it.
    requireCardFormSignature(context);
    const redirectUrl = new URL(asString(context.body.return_url));
    // Setting `search` replaces any query that `return_url` already had.
    redirectUrl.search = new URLSearchParams(tokenizeFormCard(context)).toString();
    return redirectByScript(redirectUrl.href);
  },

  'POST /gateway/v2/payfort/purchase': (context: RestContext) => {
    const { shop, body } = context;
    // Hosted instalments also need a bank and a plan. Otherwise these two names aren't listed at
    // all, so a request that sends them is rejected for unknown fields.
    const planFields = body.installments === 'HOSTED' ? ['issuer_code', 'plan_code'] : [];
    requireFields(
      body,
      ['language', 'orderToken', 'cardToken', 'appType', ...planFields],
      ['cvv', 'isSavedCard', 'remember_me', 'installments'],
    );
    // `requireFields` accepts a request without its optional fields, so this dependency between
    // two of them needs its own check.
    if (body.isSavedCard && !body.cvv) throw new ApiError('Saved cards need their CVV');
    const [orderToken, cardToken] = [asString(body.orderToken), asString(body.cardToken)];
    const order = requireOrder(shop, orderToken);
    const result = charge(shop, order, cardToken);
    if (result === 'declined') {
      return { status: DECLINED, response_message: declined[order.language] };
    }
    // Reached after a payment or a challenge, but not for a declined card, which has already
    // returned.
    if (body.remember_me === 'YES') saveCard(shop, order, cardToken);
    if (result === 'paid') return { status: PURCHASED, '3ds_url': null };
    // Only a challenge is left here. The order token links the new page to the order that it will
    // settle.
    return { status: REQUIRES_3DS, '3ds_url': openPaymentPage(context, orderToken, 'payfort') };
  },

  /** Revokes the token of a deleted card. The customer service deletes the card itself. */
  'POST /gateway/v2/payfort/tokenization-update': ({ shop, body }: RestContext) => {
    requireFields(body, ['cardToken', 'token_status', 'merchant_reference', 'language']);
    if (body.token_status !== 'INACTIVE') throw new ApiError('Unknown token status');
    revokeCardToken(shop, asString(body.cardToken));
    return { success: true };
  },

  /** The second card provider, authenticated with a public key. */
  'POST /card-provider/tokens': ({ shop, body, request }: RestContext) => {
    const keys = ['CHECKOUT_PAYMENT_PUBLIC_KEY', 'CHECKOUT_PAYMENT_BH_PUBLIC_KEY'] as const;
    if (!keys.some((name) => secretOf(name) === request.headers.get('authorization')))
      throw new ApiError('Unknown key', 401);
    requireFields(body, ['type', 'number', 'expiry_month', 'expiry_year', 'cvv']);
    const { type, number, expiry_month: month, expiry_year: year, cvv } = body;
    // Month and year must be JSON numbers: the string "9" isn't an integer, and gives a 422.
    if (type !== 'card' || !Number.isInteger(month) || !Number.isInteger(year))
      throw new ApiError('Invalid request', 422);
    // Builds the expiry in the format of the card form, year before month: 2030 and 9 become `30`
    // and `09`, so `3009`.
    const token = tokenizeCard(shop, {
      number: asString(number),
      expiry: `${Number(year) - 2000}${String(month).padStart(2, '0')}`,
      securityCode: asString(cvv),
    });
    return { token };
  },

  'POST /gateway/v2/checkout/purchase': (context: RestContext) => {
    const { shop, body } = context;
    requireFields(body, ['orderToken', 'checkoutPaymentToken', 'appType']);
    const orderToken = asString(body.orderToken);
    const result = charge(
      shop,
      requireOrder(shop, orderToken),
      asString(body.checkoutPaymentToken),
    );
    if (result !== 'challenge') return { status: result === 'paid' ? 'Authorized' : 'Declined' };
    const href = openPaymentPage(context, orderToken, 'checkout');
    return { status: 'Pending', _links: { redirect: { href } } };
  },
};

function tokenizeFormCard({ shop, body, language }: RestContext): Record<string, string> {
  try {
    const token = tokenizeCard(shop, {
      number: asString(body.card_number),
      expiry: asString(body.expiry_date),
      securityCode: asString(body.card_security_code),
    });
    // Reads the card back by its new token, so that the redirect URL carries the masked number and
    // not the posted one.
    const { maskedNumber = '', expiry = '' } = findCardByToken(shop, token) ?? {};
    return {
      status: TOKENISED,
      response_message: 'Success',
      token_name: token,
      card_number: maskedNumber,
      expiry_date: expiry,
      remember_me: asString(body.remember_me),
    };
  } catch (error) {
    // Only an `ApiError` describes a problem with the card. Other errors are thrown again, so that
    // a failure in the code isn't reported as an invalid card.
    if (!(error instanceof ApiError)) throw error;
    return { status: INVALID, response_message: error.in(language) };
  }
}

/** The signature covers everything but the merchant’s credentials and the card. */
function requireCardFormSignature({ shop, body }: RestContext) {
  // What remains in `fields` is signed as posted. `service_command` is signed under the name
  // `command`, and `remember_me` is set aside because it is signed only sometimes.
  const {
    access_code,
    merchant_identifier,
    card_number: _number,
    card_security_code: _securityCode,
    expiry_date: _expiry,
    service_command: command,
    remember_me,
    signature,
    ...fields
  } = body;
  // These two values aren't part of the signed fields, so they are compared with the settings
  // directly.
  if (
    access_code !== payments.payfortAccessCode ||
    merchant_identifier !== payments.payfortMerchantIdentifier
  )
    throw new ApiError('Unknown merchant', 403);
  // `remember_me` counts only when it is `YES`. A form that posts `NO` still matches a signature
  // made without the field, because spreading `false` adds nothing.
  const signedFields = { command, ...fields, ...(remember_me === 'YES' && { remember_me }) };
  requireSignature(shop, signedFields, signature);
}

/**
 * Real providers redirect after their page has loaded, which adds an entry to the browser history. Tests without a
 * browser follow the `location` header.
 */
const redirectByScript = (location: string) =>
  new Response(
    `<script>
      addEventListener('load', () => setTimeout(() => location.assign(${JSON.stringify(location)}), 100));
    </script>`,
    { headers: { 'content-type': 'text/html', location } },
  );

const declined = {
  en: 'Your bank declined the payment. Please try another card.',
  ar: 'رفض البنك عملية الدفع. يرجى تجربة بطاقة أخرى.',
};
