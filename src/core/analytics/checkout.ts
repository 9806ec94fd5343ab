/*
 * Logs the checkout steps: beginning, shipping and payment. Each logger combines the cart’s params
 * with those of its step and sends them through `Analytics_Events`; they differ in how much of
 * each cart line they include.
 */
import {
  EVENT_NAME_ADD_PAYMENT_INFO,
  EVENT_NAME_ADD_SHIPPING_INFO,
  EVENT_NAME_BEGIN_CHECKOUT,
} from '#/core/constants/events';

import { Analytics_Events } from './dispatch';
import {
  getCartParams,
  getCouponParams,
  getDiscountParams,
  toBriefCartItem,
  toDetailedCartItem,
  toCartItemWithoutName,
} from './cartParams';
import type { CartData } from './types';

/**
 * Without a coupon, `coupon` stays undefined and is left out for attribution, while `Coupon_code`
 * is sent as ''.
 */
export const onCheckOutLogEvent = ({ cartData }: { cartData: CartData }) =>
  Analytics_Events({
    eventName: EVENT_NAME_BEGIN_CHECKOUT,
    params: {
      coupon: cartData?.coupon?.code,
      ...getCartParams(cartData, toDetailedCartItem),
      ...getCouponParams(cartData?.coupon?.code),
      item_count: cartData?.totalItems ?? '',
      ...getDiscountParams(cartData),
    },
  });

export function addShippingInfoEvent({ cartData }: { cartData: CartData }) {
  // A missing or empty cart logs no shipping step, unlike the other two loggers, which send an
  // empty item list.
  if (!cartData?.items?.length) return;
  Analytics_Events({
    eventName: EVENT_NAME_ADD_SHIPPING_INFO,
    params: {
      ...getCartParams(cartData, toBriefCartItem),
      coupon: '',
      shipping_tier: 'home_delivery',
    },
  });
}

/**
 * Items go without their names here, and a missing coupon is sent as ''.
 */
export const logPaymentInfo = ({
  cartData,
  paymentType,
}: {
  cartData: CartData;
  /** The payment method’s code. */
  paymentType: string;
}) =>
  Analytics_Events({
    eventName: EVENT_NAME_ADD_PAYMENT_INFO,
    params: {
      ...getCartParams(cartData, toCartItemWithoutName),
      payment_type: paymentType,
      coupon: cartData?.coupon?.code ?? '',
    },
  });
