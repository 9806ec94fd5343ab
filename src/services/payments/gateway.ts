import { env } from '#/core/config/env';
import { PAYMENT_METHOD_COMPONENT } from '#/core/constants/componentKeys';
import { SCREEN_NAME_CHECKOUT } from '#/core/constants/screens';
import { type ByCountry, readConfig } from '#/core/settings';
import { store } from '#/core/store';
import { http, joinUrl } from '#/platform/http';

import { getTimeout } from '../clients/timeout';

const gateway = (path: string) => joinUrl(env.VL_PAYMENT_SERVICE, `/gateway${path}`);

/** The same in every store country. */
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
  ipCheckUrl: '',
  /** Status codes of purchases that succeeded, or that continue with 3-D Secure. */
  payfortPurchaseResponseCodes: ['20', '19', '14'],
};

const countryDefaults = {
  /** Further payment methods that are handled by "tap". */
  tapPaymentModes: ['tap', 'tap_knet', 'tap_apple_pay'],
  payfortTokenizationUrl: '',
  payfortTokenizationReturnUrl: '',
  payfortTokenizationSuccessCheckUrl: '/payfort/payment/tokenization/success?',
  payfortPurchaseUrlV2: gateway('/v2/payfort/purchase'),
  payfortSignatureEndpoint: gateway('/payfortsignature'),
  payfortGetInstallmentsApi: gateway('/installments/list'),
  /** Overrides the setting for all countries. */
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

/** Settings that depend on the store country. */
export function getCountryGatewaySettings(): typeof countryDefaults {
  const countrySettings = readConfig(SCREEN_NAME_CHECKOUT, PAYMENT_METHOD_COMPONENT, countries);
  return { ...countryDefaults, ...countrySettings[store.getState().auth.country] };
}

/** The gateway identifies requests by their order, so they have no common headers. */
export const postToGateway = <ResponseBody>(address: string, body: object) =>
  http<ResponseBody>(address, '', { method: 'POST', body, timeoutMs: getTimeout(body) });
