import type { PaymentCode } from '#/core/constants/payments';
import type { RootStackRoutes } from '#/core/routes';
import { logError } from '#/core/report';

import { toResult } from '../clients/result';
import { postToGateway, getCountryGatewaySettings, getGatewaySettings } from './gateway';

export type Payment = RootStackRoutes['CreateSummary'];

type Opening = (payment: Payment) => Promise<string | undefined> | string | undefined;

const askForPage = <Answer>(path: string, body: object) =>
  postToGateway<Answer>(getGatewaySettings().vlPaymentBaseUrl + path, body);

/** The gateway opens a page of the provider; each tells its address in a field of its own. */
const hosted =
  (path: string, field: string): Opening =>
  async ({ orderToken }) => {
    const body = { orderToken, appType: 'mobileapp' };
    return (await askForPage<Record<string, string | undefined>>(path, body))[field];
  };

const tap: Opening = async ({ orderToken }) => {
  const path = '/v2/tapMobile/app-purchase';
  return (await askForPage<{ transaction?: { url?: string } }>(path, { orderToken })).transaction
    ?.url;
};

/** Charges a typed card by its token. Only some banks ask the shopper first, on a page of theirs. */
const checkout: Opening = async ({ orderToken, checkoutPaymentToken }) => {
  const body = { orderToken, checkoutPaymentToken, appType: 'mobileapp' };
  const { _links } = await askForPage<{ _links?: { redirect?: { href?: string } } }>(
    '/v2/checkout/purchase',
    body,
  );
  return _links?.redirect?.href;
};

/** Local networks, whose page reads the order from its own address. */
const network =
  (page: 'omanNetV2PurcahseUrl' | 'benefitPurcahseUrl'): Opening =>
  ({ orderToken }) => {
    const order = JSON.stringify({ orderToken });
    return `${getGatewaySettings()[page]}?orderToken=${encodeURIComponent(encodeURIComponent(order))}`;
  };

const openings = {
  payfort: ({ threeDSecureUrl }) => threeDSecureUrl,
  checkout,
  tamara: hosted('/v2/tamara/checkout', 'checkout_url'),
  tabby: hosted('/v2/tabby/checkout', 'web_url'),
  cashew: hosted('/v2/cashew/checkout', 'redirectUrl'),
  oman_net: network('omanNetV2PurcahseUrl'),
  benefit: network('benefitPurcahseUrl'),
  tap,
  tap_knet: tap,
  tap_apple_pay: tap,
} satisfies Partial<Record<PaymentCode, Opening>>;

/** The ways to pay that lead to a page of their provider. */
export type HostedPaymentCode = keyof typeof openings;

/** Further networks are paid on the page of "tap". */
const openingOf = (code: string): Opening | undefined =>
  getCountryGatewaySettings().tapPaymentModes.includes(code)
    ? tap
    : openings[code as HostedPaymentCode];

export const isTapPayment = (code: string) => openingOf(code) === tap;

/**
 * Gives the address of the page on which a placed order is paid. Without one the order is paid
 * already, or cannot be: its service tells.
 */
export const initiatePayment = (payment: Payment) =>
  toResult(async () => openingOf(payment.paymentCode)?.(payment), logError);
