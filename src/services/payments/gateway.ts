import { env } from '#/core/config/env';
import { PAYMENT_METHOD_COMPONENT } from '#/core/constants/componentKeys';
import { SCREEN_NAME_CHECKOUT } from '#/core/constants/screens';
import { type ByCountry, readConfig } from '#/core/settings';
import { store } from '#/core/store';
import { http, joinUrl } from '#/platform/http';

import { getTimeout } from '../clients/timeout';

const gateway = (path: string) => joinUrl(env.VL_PAYMENT_SERVICE, `/gateway${path}`);

/** Where payments go and come back from, in every store country. */
const defaults = {
  vlPaymentBaseUrl: gateway(''),
  omanNetV2PurcahseUrl: joinUrl(env.VL_PAYMENT_SERVICE, '/omannetV2/index.html'),
  benefitPurcahseUrl: joinUrl(env.VL_PAYMENT_SERVICE, '/benefit/index.html'),
  omanNetSuccessUrl: '/order/success?token=',
  benefitSuccessUrl: '/order/success?token=',
  omanNetFailureUrl: '/checkout?do=restore&msg=',
  benefitFailureUrl: '/checkout?do=restore&msg=',
  orderLogsEnabled: true,
  orderLogsApiEndpoint: gateway('/logs/push'),
  /** Where the second card provider makes tokens of cards. */
  cardProviderUrl: joinUrl(env.VL_PAYMENT_SERVICE, '/card-provider'),
  ipCheckUrl: joinUrl(env.VL_PAYMENT_SERVICE, '/ip'),
  /** How the card provider says that a purchase went well, or goes on at the shopper's bank. */
  payfortPurchaseResponseCodes: ['20', '19', '14'],
};

const countryDefaults = {
  /** Further codes that are paid like "tap". */
  tapPaymentModes: ['tap', 'tap_knet', 'tap_apple_pay'],
  payfortTokenizationUrl: '',
  payfortTokenizationReturnUrl: '',
  payfortTokenizationSuccessCheckUrl: '/payfort/payment/tokenization/success?',
  payfortPurchaseUrlV2: gateway('/v2/payfort/purchase'),
  payfortSignatureEndpoint: gateway('/payfortsignature'),
  payfortGetInstallmentsApi: gateway('/installments/list'),
  /** In place of the one that counts everywhere. */
  orderLogsApiEndpoint: undefined as string | undefined,
  payfortAccessCode: '',
  payfortMerchantIdentifier: '',
  installmentsAvailable: false,
  installmentMinAmount: undefined as number | undefined,

  payfortApplePayPurchaseUrl: '',
  payfortApplePayIsLive: true,
  payfortApplePayMerchantIdentifier: '',
  applePayMerchantIdentifier: '',
  payfortApplePayAccessCode: '',
  payfortApplePayRequestPhrase: '',
  payfortApplePayResponsePhrase: '',
};

const countries: ByCountry<Partial<typeof countryDefaults>> = {};

export const getGatewaySettings = () =>
  readConfig(SCREEN_NAME_CHECKOUT, PAYMENT_METHOD_COMPONENT, defaults);

/** What differs from one store country to the next. */
export function getCountryGatewaySettings(): typeof countryDefaults {
  const delivered = readConfig(SCREEN_NAME_CHECKOUT, PAYMENT_METHOD_COMPONENT, countries);
  return { ...countryDefaults, ...delivered[store.getState().auth.country] };
}

/** The gateway knows who asks by the order alone: it gets none of the usual headers. */
export const postToGateway = <Answer>(address: string, body: object) =>
  http<Answer>(address, '', { method: 'POST', body, timeoutMs: getTimeout(body) });
