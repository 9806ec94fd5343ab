import type { KnownCountry } from '#/core/constants/countries';
import type { PaymentOrderEntry, RemoteConfig } from '#/core/records/remoteConfig';

/** Also used for keys that are missing in the remote config. */
export const remoteConfigDefaults = {
  new_app_enabled: '1',
  in_app_review_enabled: '1',
  language: 'en,ar',
  showCouponCodeBelowPayment: '0',
  showCouponCodePlacementMyCart: 'belowCrossSell',
  showProductsInCheckoutScreen: '0',
};

/** Used until the remote config has been fetched for the first time. */
export const builtInRemoteConfig: RemoteConfig = {
  ...remoteConfigDefaults,
  countries: 'ae',
  paymentMethodOrder: {
    countries: {
      ae: order(
        'tabby payfort cashew apple_pay -tap tamara -knet cashew -tap_apple_pay -tap_careem_pay -payfort_fort_installments free',
      ),
      bh: order(
        'tap -payfort -apple_pay cashondelivery -tamara -tap_apple_pay -tap_careem_pay -payfort_fort_installments free checkout',
      ),
      qa: order(
        '-payfort -apple_pay tap cashondelivery -postpay spotiipay -tamara -tap_apple_pay -tap_careem_pay -payfort_fort_installments free',
      ),
      om: order(
        'oman_net -payfort tap -apple_pay cashondelivery -postpay -spotiipay -tamara -tap_apple_pay -tap_careem_pay -payfort_fort_installments free checkout',
      ),
      kw: order(
        'tap -payfort -apple_pay cashondelivery -postpay -spotiipay -tamara -tap_apple_pay -tap_careem_pay -payfort_fort_installments free',
      ),
    } satisfies Record<KnownCountry, PaymentOrderEntry[]>,
  },
};

/** Parses payment methods in display order. A "-" disables a method. */
function order(methods: string): PaymentOrderEntry[] {
  return methods
    .split(' ')
    .map((method) => ({ method: method.replace('-', ''), enabled: !method.startsWith('-') }));
}
