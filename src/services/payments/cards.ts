import { env, getRemoteSetting } from '#/core/config/env';
import { logError } from '#/core/report';
import { store } from '#/core/store';
import { tokenize } from '#/platform/cardProvider';

import { toResult } from '../clients/result';
import { postToGateway, getCountryGatewaySettings } from './gateway';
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
    const { language, currency } = store.getState().auth;
    const gateway = getCountryGatewaySettings();
    // Browsers would send the card details to the website.
    if (!gateway.payfortTokenizationUrl) throw new Error('The tokenisation page isn’t configured');
    const merchant_reference = String(Date.now());
    const return_url = gateway.payfortTokenizationReturnUrl;
    const signature = await remoteSignature({
      command: 'TOKENIZATION',
      language,
      return_url,
      merchant_reference,
      currency: currency ?? undefined,
      token_name: '',
      customer_name: '',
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

/** The second card provider has a public key of its own for Bahrain. */
const getPublicKey = (country: string) =>
  country === 'bh'
    ? getRemoteSetting('checkout_payment_public_key_bh', 'CHECKOUT_PAYMENT_BH_PUBLIC_KEY')
    : getRemoteSetting('checkout_payment_public_key', 'CHECKOUT_PAYMENT_PUBLIC_KEY');

export const isCardProviderAvailable = ({ country }: { country: string }) =>
  !!env.CARD_PROVIDER_URL && !!getPublicKey(country);

/** Gets a token from the second card provider. */
export const tokenizeCard = ({ number, expiry, cvc }: CardInput) =>
  toResult(() => {
    const [month, year] = expiry.split('/');
    const card = {
      number: removeSpaces(number),
      month: Number(month),
      year: 2000 + Number(year),
      cvv: cvc,
    };
    return tokenize(card, getPublicKey(store.getState().auth.country));
  });
