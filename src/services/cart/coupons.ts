import { PAYMENT_TYPE_FREE } from '#/core/constants/payments';
import { cartGraphql } from '#/core/graphql';
import { cartOutput } from '#/core/records/cart';
import { device } from '#/platform/device';

import { RejectedError, logErrorAs } from '../clients/result';
import { sendCartRequest, changeCart } from './change';

const APPLY_COUPON = cartGraphql(
  `mutation APPLY_COUPON($input: CouponInput!) {
    applyCoupon(input: $input) { success message cart { ...cartOutput } }
  }`,
  [cartOutput],
);

/** An ineligible coupon stays on the cart, with the reason in `cartMeta.couponError`. */
export const applyCoupon = ({ couponCode }: { couponCode: string }) =>
  changeCart(
    async (cartToken) => {
      const cartMeta = [
        { key: 'os', value: device.os },
        { key: 'appType', value: 'mobileApp' },
      ];
      const input = { couponCode, cartMeta, cartToken };
      const { applyCoupon: result } = await sendCartRequest(APPLY_COUPON, { input });
      const cart = result?.cart ?? null;
      if (result?.success === false && !cart?.cartMeta?.couponError) {
        throw new RejectedError(result.message ?? '');
      }
      return cart;
    },
    logErrorAs('APPLY_COUPON', { couponCode }),
    ({ coupon }) => coupon?.code?.toUpperCase() === couponCode.toUpperCase(),
  );

const REMOVE_COUPON = cartGraphql(
  `query REMOVE_COUPON($cartToken: String) {
    removeCoupon(cartToken: $cartToken) { success message cart { ...cartOutput } }
  }`,
  [cartOutput],
);

export const removeCoupon = () =>
  changeCart(
    async (cartToken) =>
      (await sendCartRequest(REMOVE_COUPON, { cartToken })).removeCoupon?.cart ?? null,
    logErrorAs('REMOVE_COUPON'),
    ({ coupon }) => !coupon?.code,
  );

const APPLY_CARD_PROMOTION = cartGraphql(
  `mutation APPLY_CARD_PROMOTION($input: CardInput!) {
    applyCardPromotion(input: $input) { success message cart { ...cartOutput } }
  }`,
  [cartOutput],
);

/**
 * Applies the bank offer for cards that begin with these six digits. If it would leave nothing to pay
 * with the card, it’s removed again.
 */
export const applyCardPromotion = ({ bin }: { bin: string }) =>
  changeCart(async (cartToken) => {
    const sendBin = async (bin: string) => {
      const input = { bin, cartMeta: [], cartToken };
      const { applyCardPromotion: result } = await sendCartRequest(APPLY_CARD_PROMOTION, { input });
      if (result && !result.success) throw new RejectedError(result.message ?? '');
      return result?.cart ?? null;
    };
    const cart = await sendBin(bin);
    const isFree = cart?.availablePaymentMethods?.[0]?.code === PAYMENT_TYPE_FREE;
    return bin && isFree ? sendBin('') : cart;
  }, logErrorAs('APPLY_CARD_PROMOTION'));
