import { getRemoteSetting } from '#/core/config/env';
import type { CountryCode } from '#/core/constants/countries';
import { logError } from '#/core/report';
import { store } from '#/core/store';
import { http } from '#/platform/http';

import { toResult } from '../clients/result';
import { getTimeout } from '../clients/timeout';
import { postToGateway, getCountryGatewaySettings, getGatewaySettings } from './gateway';
import { remoteSignature } from './signature';

/** A card as it is typed. It goes to the provider that makes a token of it, and nowhere else. */
export interface CardInput {
  number: string;
  /** "09/27" */
  expiry: string;
  cvc: string;
}

const withoutBlanks = (number: string) => number.replace(/\s/g, '');

/** The fields that the card provider's own page wants, signed: "name=value&…". */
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
      card_number: withoutBlanks(number),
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
  /** Asked for a saved card; a typed one has told it with its number. */
  cvv?: string;
  isSavedCard?: true;
  remember_me?: 'YES';
  installments?: 'HOSTED';
  issuer_code?: string;
  plan_code?: string;
}

interface PurchaseAnswer {
  status?: string | number;
  /** The page on which the bank asks the shopper first. */
  '3ds_url'?: string | null;
  response_message?: string;
}

/** Charges an order to a card. */
export const makePayfortPurchase = (purchase: Purchase) =>
  toResult(
    () =>
      postToGateway<PurchaseAnswer>(getCountryGatewaySettings().payfortPurchaseUrlV2, {
        language: store.getState().auth.language || 'en',
        appType: 'mobileapp',
        ...purchase,
      }),
    logError,
  );

/** The token of a second card provider, which knows the shop by a public key for each country. */
export const tokenizeCard = ({ number, expiry, cvc }: CardInput) =>
  toResult(async () => {
    const [month = '', year = ''] = expiry.split('/');
    const body = { number: withoutBlanks(number), expiry: year + month, cvv: cvc };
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
    if (!token) throw new Error('The card provider gave no token');
    return token;
  });

const ownKey = () =>
  getRemoteSetting('checkout_payment_public_key_bh', 'CHECKOUT_PAYMENT_BH_PUBLIC_KEY');
const commonKey = () =>
  getRemoteSetting('checkout_payment_public_key', 'CHECKOUT_PAYMENT_PUBLIC_KEY');

/** Under which the provider knows the shop of each country. */
const publicKeys: Record<CountryCode, () => string> = {
  ae: commonKey,
  bh: ownKey,
  qa: commonKey,
  om: commonKey,
};
