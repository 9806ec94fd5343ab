export interface PaymentOrderEntry {
  method: string;
  enabled: boolean;
}

/** Payment methods in display order, by country. */
export interface PaymentOrder {
  countries?: Partial<Record<string, PaymentOrderEntry[]>>;
}

/** All values are strings, including numbers and flags ("1" is on). */
type RemoteText =
  | 'adsPlatformEndpoint'
  | 'brivoGraphqlEndPoint'
  | 'brivoRestApiEndpoint'
  | 'catalogServiceEndpoint'
  | 'checkout_payment_public_key'
  | 'checkout_payment_public_key_bh'
  | 'contentServiceEndpoint'
  | 'contentfulCdaToken'
  | 'contentfulEndpoint'
  | 'countries'
  | 'enableGeoInWebView'
  | 'in_app_review_enabled'
  | 'in_app_review_enabled_pdp'
  | 'in_app_review_timer_ms'
  | 'korvaEndpoint'
  | 'kqsAccessToken'
  | 'kqsAccessUrl'
  | 'language'
  | 'locationServiceApiV2'
  | 'magentoEndpoint'
  | 'new_app_enabled'
  | 'omsAccessToken'
  | 'omsAccessTokenMobile'
  | 'omsAccessUrl'
  | 'omsDeliveryServiceUrl'
  | 'omsEncryptionKey'
  | 'plexorEndpoint'
  | 'review_after_pdp_visit'
  | 'securityCode'
  | 'sellerServiceToken'
  | 'sellerServiceUrl'
  | 'showCouponCodeBelowPayment'
  | 'showCouponCodePlacementMyCart'
  | 'showProductsInCheckoutScreen'
  | 'showgiftCardBelowPayment'
  | 'smartDexaUrl'
  | 'videoCallFlag'
  | 'vlPaymentService'
  | 'vlrcKey'
  | 'walletServiceUrl'
  | 'welcomeSignupBannerVersion';

export interface RemoteConfig extends Partial<Record<RemoteText, string>> {
  paymentMethodOrder?: PaymentOrder;
  pdpShareSettings?: { baseUrl?: string; queryParams?: string };
}
