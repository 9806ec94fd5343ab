import { getRemoteSetting } from '#/core/config/env';
import type { CountryCode } from '#/core/constants/countries';
import { logError } from '#/core/report';
import { store } from '#/core/store';
import { http } from '#/platform/http';

import { toResult } from '../clients/result';
import { getTimeout } from '../clients/timeout';
import { postToGateway, getCountryGatewaySettings, getGatewaySettings } from './gateway';
import { remoteSignature } from './signature';

/** A card as entered by the customer. It’s only sent to the provider that turns it into a token. */
export interface CardInput {
  number: string;
  /** "09/27" */
  expiry: string;
  cvc: string;
}

const removeSpaces = (number: string) => number.replace(/\s/g, '');

/** The signed form data for the card provider’s page: "name=value&…". */
export const getToken = ({ number, expiry, cvc }: CardInput, { isRemembered = false } = {}) =>
  toResult(async () => {
    const { language, currency, userProfile } = store.getState().auth;
    const gateway = getCountryGatewaySettings();
    const merchant_reference = String(Date.now());
    const return_url = gateway.payfortTokenizationReturnUrl;
    const signature = await remoteSignature({
      command: 'TOKENIZATION',
      language,
      return_url,
      merchant_reference,
      currency: currency ?? undefined,
      customer_email: userProfile?.email?.toLowerCase() ?? '',
      remember_me: isRemembered ? 'YES' : undefined,
    });
    const [month = '', year = ''] = expiry.split('/');
    return new URLSearchParams({
      access_code: gateway.payfortAccessCode,
      card_number: removeSpaces(number),
      card_security_code: cvc,
      expiry_date: year + month,
      language,
      merchant_identifier: gateway.payfortMerchantIdentifier,
      merchant_reference,
      remember_me: isRemembered ? 'YES' : 'NO',
      return_url,
      service_command: 'TOKENIZATION',
      signature,
    }).toString();
  }, logError);

interface Purchase {
  orderToken: string;
  cardToken: string;
  /** Only needed for a saved card. A new card was sent to the provider with its CVV. */
  cvv?: string;
  isSavedCard?: true;
  remember_me?: 'YES';
  installments?: 'HOSTED';
  issuer_code?: string;
  plan_code?: string;
}

interface PurchaseResponse {
  status?: string | number;
  /** The bank’s 3-D Secure page, if it requires one. */
  '3ds_url'?: string | null;
  response_message?: string;
}

export const makePayfortPurchase = (purchase: Purchase) =>
  toResult(
    () =>
      postToGateway<PurchaseResponse>(getCountryGatewaySettings().payfortPurchaseUrlV2, {
        language: store.getState().auth.language || 'en',
        appType: 'mobileapp',
        ...purchase,
      }),
    logError,
  );

/** Gets a token from the second card provider. */
export const tokenizeCard = ({ number, expiry, cvc }: CardInput) =>
  toResult(async () => {
    const [month = '', year = ''] = expiry.split('/');
    const body = { number: removeSpaces(number), expiry: year + month, cvv: cvc };
    const { token } = await http<{ token?: string }>(
      getGatewaySettings().cardProviderUrl,
      '/tokens',
      {
        method: 'POST',
        headers: { Authorization: `Bearer ${publicKeys[store.getState().auth.country]()}` },
        body,
        timeoutMs: getTimeout(),
      },
    );
    if (!token) throw new Error('The card provider returned no token');
    return token;
  });

const getBahrainKey = () =>
  getRemoteSetting('checkout_payment_public_key_bh', 'CHECKOUT_PAYMENT_BH_PUBLIC_KEY');
const getCommonKey = () =>
  getRemoteSetting('checkout_payment_public_key', 'CHECKOUT_PAYMENT_PUBLIC_KEY');

/** The second card provider has a public key for each country’s store. */
const publicKeys: Record<CountryCode, () => string> = {
  ae: getCommonKey,
  bh: getBahrainKey,
  qa: getCommonKey,
  om: getCommonKey,
};
