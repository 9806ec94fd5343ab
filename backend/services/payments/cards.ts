import type { RestCall } from '../../frame/rest';
import { cardOf, charge, keepCard, retireCard, saveCard } from '../../shop/payments/cards';
import { openPage, requireOrder } from '../../shop/payments/pages';
import { Refusal } from '../../shop/state';
import { textOf } from '../answers';
import { secretOf } from '../serviceTokens';
import { pageAddress } from './pages';
import { requireSignature, sign } from './signature';

/** The card provider's own words for how a call went. */
const TOKENISED = '18';
const PURCHASED = '14';
const ASKS_FIRST = '20';
const DECLINED = '13';
const INVALID = '00';

/** Turning cards into tokens, and charging them. */
export const cardRoutes = {
  'POST /gateway/payfortsignature': ({ shop, body }: RestCall) => ({
    signature_data: sign(shop, textOf(body.command), body),
  }),

  /** The page that the app posts a card to. What it leads back to tells the token. */
  'POST /tokenization': (call: RestCall) => {
    const { shop, body } = call;
    requireSignature(call, 'TOKENIZATION');
    const address = new URL(textOf(body.return_url));
    address.search = new URLSearchParams(tokenise(call)).toString();
    return new Response(null, { status: 302, headers: { location: address.href } });

    function tokenise({ language }: RestCall): Record<string, string> {
      try {
        const token = keepCard(shop, {
          number: textOf(body.card_number),
          expiry: textOf(body.expiry_date),
          securityCode: textOf(body.card_security_code),
        });
        const { maskedNumber = '', expiry = '' } = cardOf(shop, token) ?? {};
        return {
          status: TOKENISED,
          response_message: 'Success',
          token_name: token,
          card_number: maskedNumber,
          expiry_date: expiry,
          remember_me: textOf(body.remember_me),
        };
      } catch (error) {
        if (!(error instanceof Refusal)) throw error;
        return { status: INVALID, response_message: error.in(language) };
      }
    }
  },

  'POST /gateway/v2/payfort/purchase': ({ shop, body, origin }: RestCall) => {
    const [orderToken, cardToken] = [textOf(body.orderToken), textOf(body.cardToken)];
    const order = requireOrder(shop, orderToken);
    const result = charge(shop, order, cardToken);
    if (result === 'declined') {
      return { status: DECLINED, response_message: declined[order.language] };
    }
    if (body.remember_me === 'YES') saveCard(shop, order, cardToken);
    if (result === 'paid') return { status: PURCHASED, '3ds_url': null };
    const page = openPage(shop, orderToken, 'payfort');
    return { status: ASKS_FIRST, '3ds_url': pageAddress(page, origin) };
  },

  /** A customer no longer wants to pay with a card. The customer service forgets it. */
  'POST /gateway/v2/payfort/tokenization-update': ({ shop, body }: RestCall) => {
    retireCard(shop, textOf(body.cardToken));
    return { success: true };
  },

  /** Another provider, asked by its own form, knows the shop by a public key. */
  'POST /card-provider/tokens': ({ shop, body, bearer }: RestCall) => {
    const keys = ['CHECKOUT_PAYMENT_PUBLIC_KEY', 'CHECKOUT_PAYMENT_BH_PUBLIC_KEY'] as const;
    if (!keys.some((name) => secretOf(name) === bearer)) throw new Refusal('Unknown key', 403);
    const token = keepCard(shop, {
      number: textOf(body.number),
      expiry: textOf(body.expiry),
      securityCode: textOf(body.cvv),
    });
    return { token };
  },

  'POST /gateway/v2/checkout/purchase': ({ shop, body, origin }: RestCall) => {
    const orderToken = textOf(body.orderToken);
    const result = charge(shop, requireOrder(shop, orderToken), textOf(body.checkoutPaymentToken));
    if (result !== 'asks') return { status: result === 'paid' ? 'Authorized' : 'Declined' };
    const page = openPage(shop, orderToken, 'checkout');
    return { status: 'Pending', _links: { redirect: { href: pageAddress(page, origin) } } };
  },
};

const declined = {
  en: 'Your bank declined the payment. Please try another card.',
  ar: 'رفض البنك عملية الدفع. يرجى تجربة بطاقة أخرى.',
};
