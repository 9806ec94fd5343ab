import { MY_CART_ORDER_SUMMARY } from '#/core/constants/componentKeys';
import { SCREEN_NAME_MY_CART } from '#/core/constants/screens';
import { VL_ONLINE_GUEST_EMAIL } from '#/core/constants/storageKeys';
import type { CartOutput } from '#/core/records/cart';
import { logError } from '#/core/report';
import { readTexts } from '#/core/settings';
import { store } from '#/core/store';
import { applePay } from '#/platform/applePay';
import { http } from '#/platform/http';

import { toResult } from '../clients/result';
import { getCountryGatewaySettings, getGatewaySettings } from './gateway';
import { toMinorUnits } from './minorUnits';

type Cart = Partial<CartOutput>;

const defaults = {
  applePayDisplaySubtotalText: 'Subtotal',
  applePayDisplayCouponCodeText: 'Coupon Discount',
  applePayDisplayText2: 'Velmora Home',
};
const getSheetTexts = () => readTexts(SCREEN_NAME_MY_CART, MY_CART_ORDER_SUMMARY, defaults);

/** The fields that both Apple Pay requests need. */
function toMerchantRequest(cart: Cart) {
  const gateway = getCountryGatewaySettings();
  return {
    merchant_identifier: gateway.payfortApplePayMerchantIdentifier,
    merchant_identifier_apple: gateway.applePayMerchantIdentifier,
    access_code: gateway.payfortApplePayAccessCode,
    sha_request_phrase: gateway.payfortApplePayRequestPhrase,
    sha_response_phrase: gateway.payfortApplePayResponsePhrase,
    amount: toMinorUnits(cart.grandTotal ?? 0),
    currencyType: cart.countryInfo?.currency,
    language: store.getState().auth.language,
    payfortPurchaseApi: gateway.payfortApplePayPurchaseUrl,
  };
}

/**
 * Opens the Apple Pay sheet. Returns the payment details for the order, or undefined if it’s
 * dismissed.
 */
export const initiateApplePay = (cart: Cart) =>
  toResult(
    () =>
      applePay.authorise({
        ...toMerchantRequest(cart),
        countryCode: store.getState().auth.country.toUpperCase(),
        arrItem: getSummaryItems(cart),
      }),
    logError,
  );

/** The line items, subtotal, discounts and total. */
export function getSummaryItems(cart: Cart) {
  const items = cart.items ?? [];
  const subTotal = cart.subTotal ?? 0;
  const total = cart.grandTotal ?? 0;
  const texts = getSheetTexts();
  const row = (amount: number, productName: string) => ({
    price: toMinorUnits(amount),
    productName,
  });
  return [
    ...items.map(({ product, qty }) =>
      row(product?.selectedPrice?.specialPrice ?? 0, `${product?.name ?? ''}. Qty: ${qty ?? 0}`),
    ),
    row(subTotal, texts.applePayDisplaySubtotalText),
    row(Math.max(0, subTotal - total), texts.applePayDisplayCouponCodeText),
    row(total, texts.applePayDisplayText2.replace('{count}', String(items.length))),
  ];
}

/** Charges a placed order. */
export const finalPayWithApplePay = (cart: Cart, orderToken: string) =>
  toResult(async () => {
    const { country, userProfile, authToken } = store.getState().auth;
    return applePay.pay({
      ...toMerchantRequest(cart),
      merchant_reference: atob(orderToken),
      countryCode: country,
      isLive: getCountryGatewaySettings().payfortApplePayIsLive,
      email: authToken ? userProfile?.email : await VL_ONLINE_GUEST_EMAIL.get(),
      customer_ip: await getCustomerIp(),
    });
  }, logError);

/**
 * The payment is already authorised, so it continues without the address if that takes too long.
 */
async function getCustomerIp(): Promise<string | undefined> {
  const { ipCheckUrl } = getGatewaySettings();
  if (!ipCheckUrl) return undefined;
  const { data } = await toResult(() => http<{ ip?: string }>(ipCheckUrl, '', { timeoutMs: 3000 }));
  return data?.ip;
}
