import type { PaymentCode } from '#/core/constants/payments';
import type { RootStackRoutes } from '#/core/routes';
import { logError } from '#/core/report';

import { toResult } from '../clients/result';
import { postToGateway, getCountryGatewaySettings, getGatewaySettings } from './gateway';
import { type PaymentResult, toFailedCharge } from './paymentResult';

export type Payment = RootStackRoutes['CreateSummary'];

/** The URL of the payment page, or the result if there’s nothing left to do there. */
type Page = string | PaymentResult | undefined;
type PageLoader = (payment: Payment) => Promise<Page> | Page;

const requestPage = <ResponseBody>(path: string, body: object) =>
  postToGateway<ResponseBody>(getGatewaySettings().vlPaymentBaseUrl + path, body);

/** The gateway creates the provider’s page, and returns its URL in a different field for each. */
const loadHostedPage =
  (path: string, field: string): PageLoader =>
  async ({ orderToken }) => {
    const body = { orderToken, appType: 'mobileapp' };
    return (await requestPage<Record<string, string | undefined>>(path, body))[field];
  };

const tap: PageLoader = async ({ orderToken }) => {
  const path = '/v2/tapMobile/app-purchase';
  return (await requestPage<{ transaction?: { url?: string } }>(path, { orderToken })).transaction
    ?.url;
};

/** Charges a new card by its token. Only some banks require 3-D Secure, on a page of their own. */
const checkout: PageLoader = async ({ orderToken, checkoutPaymentToken }) => {
  const body = { orderToken, checkoutPaymentToken, appType: 'mobileapp' };
  const { data, error } = await toResult(
    () =>
      requestPage<{ status?: string; _links?: { redirect?: { href?: string } } }>(
        '/v2/checkout/purchase',
        body,
      ),
    logError,
  );
  if (error) return toFailedCharge(error);
  if (data.status === 'Authorized') return { status: 'success' };
  return data.status === 'Pending' ? data._links?.redirect?.href : undefined;
};

/** Local card networks. Their page reads the order from its own URL. */
const network =
  (page: 'omanNetV2PurcahseUrl' | 'benefitPurcahseUrl'): PageLoader =>
  ({ orderToken }) => {
    const order = JSON.stringify({ orderToken });
    return `${getGatewaySettings()[page]}?orderToken=${encodeURIComponent(encodeURIComponent(order))}`;
  };

const pageLoaders = {
  payfort: ({ threeDSecureUrl }) => threeDSecureUrl,
  checkout,
  tamara: loadHostedPage('/v2/tamara/checkout', 'checkout_url'),
  tabby: loadHostedPage('/v2/tabby/checkout', 'web_url'),
  cashew: loadHostedPage('/v2/cashew/checkout', 'redirectUrl'),
  oman_net: network('omanNetV2PurcahseUrl'),
  benefit: network('benefitPurcahseUrl'),
  tap,
  tap_knet: tap,
  tap_apple_pay: tap,
} satisfies Partial<Record<PaymentCode, PageLoader>>;

/** Payment methods with a page of their provider. */
export type HostedPaymentCode = keyof typeof pageLoaders;

/** Further networks can be paid on the page of "tap". */
const getPageLoader = (code: string): PageLoader | undefined =>
  getCountryGatewaySettings().tapPaymentModes.includes(code)
    ? tap
    : pageLoaders[code as HostedPaymentCode];

export const isTapPayment = (code: string) => getPageLoader(code) === tap;

/** Returns the URL of the payment page, or the result if there’s none. */
export async function initiatePayment(payment: Payment): Promise<string | PaymentResult> {
  const { data } = await toResult(
    async () => getPageLoader(payment.paymentCode)?.(payment),
    logError,
  );
  return data || { status: 'failure' };
}
