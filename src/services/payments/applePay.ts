import { MY_CART_ORDER_SUMMARY } from '#/core/constants/componentKeys';
import { SCREEN_NAME_MY_CART } from '#/core/constants/screens';
import { VL_ONLINE_GUEST_EMAIL } from '#/core/constants/storageKeys';
import type { CartOutput } from '#/core/records/cart';
import { readTexts } from '#/core/settings';
import { store } from '#/core/store';
import { applePay } from '#/platform/applePay';
import { http } from '#/platform/http';

import { resultOf } from '../clients/result';
import { countryGateway, gatewaySettings } from './gateway';
import { toMinorUnits } from './minorUnits';

type Cart = Partial<CartOutput>;

const defaults = {
  applePayDisplaySubtotalText: 'Subtotal',
  applePayDisplayCouponCodeText: 'Coupon Discount',
  applePayDisplayText2: 'Velmora Home',
};
const sheetTexts = () => readTexts(SCREEN_NAME_MY_CART, MY_CART_ORDER_SUMMARY, defaults);

/** Who takes the money, and what both calls of the wallet want to know. */
function merchant(cart: Cart) {
  const gateway = countryGateway();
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

/** Shows the sheet of the wallet; gives what it has to say with the order, if it was not closed. */
export const initiateApplePay = (cart: Cart) =>
  resultOf(() =>
    applePay.authorise({
      ...merchant(cart),
      countryCode: store.getState().auth.country.toUpperCase(),
      arrItem: sheetItems(cart),
    }),
  );

/** The lines, their sum, what was taken off, and what is to be paid. */
export function sheetItems(cart: Cart) {
  const items = cart.items ?? [];
  const subTotal = cart.subTotal ?? 0;
  const total = cart.grandTotal ?? 0;
  const texts = sheetTexts();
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

/** Takes the money for a placed order. */
export const finalPayWithApplePay = (cart: Cart, orderToken: string) =>
  resultOf(async () => {
    const { country, userProfile, authToken } = store.getState().auth;
    return applePay.pay({
      ...merchant(cart),
      merchant_reference: atob(orderToken),
      countryCode: country,
      isLive: countryGateway().payfortApplePayIsLive,
      email: authToken ? userProfile?.email : await VL_ONLINE_GUEST_EMAIL.get(),
      customer_ip: await getCustomerIp(),
    });
  });

/** The shopper has allowed the payment, and the wallet's sheet waits: it goes out without it, too. */
async function getCustomerIp(): Promise<string | undefined> {
  const { data } = await resultOf(() =>
    http<{ ip?: string }>(gatewaySettings().ipCheckUrl, '', { timeoutMs: 3000 }),
  );
  return data?.ip;
}
