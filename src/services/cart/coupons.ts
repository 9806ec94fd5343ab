import { cartGraphql } from '#/core/graphql';
import { cartOutput } from '#/core/records/cart';
import { device } from '#/platform/device';

import { KorvaGraphqlClient } from '../clients/cart';
import { RejectedError, logErrorAs } from '../clients/result';
import { changeCart } from './change';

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
      const { applyCoupon: result } = await KorvaGraphqlClient.request(APPLY_COUPON, { input });
      const cart = result?.cart;
      if (result?.success === false && !cart?.cartMeta?.couponError) {
        throw new RejectedError(result.message ?? '');
      }
      return cart;
    },
    logErrorAs('APPLY_COUPON', { couponCode }),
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
      (await KorvaGraphqlClient.request(REMOVE_COUPON, { cartToken })).removeCoupon?.cart,
    logErrorAs('REMOVE_COUPON'),
  );

const APPLY_CARD_PROMOTION = cartGraphql(
  `mutation APPLY_CARD_PROMOTION($input: CardInput!) {
    applyCardPromotion(input: $input) { success message cart { ...cartOutput } }
  }`,
  [cartOutput],
);

/** Applies the bank offer for cards that begin with these six digits. */
export const applyCardPromotion = ({ bin }: { bin: string }) =>
  changeCart(async (cartToken) => {
    const input = { bin, cartMeta: [], cartToken };
    const { applyCardPromotion: result } = await KorvaGraphqlClient.request(APPLY_CARD_PROMOTION, {
      input,
    });
    if (result && !result.success) throw new RejectedError(result.message ?? '');
    return result?.cart;
  }, logErrorAs('APPLY_CARD_PROMOTION'));
