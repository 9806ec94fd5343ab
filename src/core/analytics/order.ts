/*
 * Logs the last steps of a checkout: placing the order, a failure and the completed purchase. The
 * first two take their common params from the cart through `getOrderParams`, whereas
 * `purchaseEvent` combines the order's details with the cart that was ordered. Later entries in
 * the params replace earlier ones of the same name, so the order of the spreads matters.
 */
import {
  EVENT_NAME_CHECKOUT_FAILED,
  EVENT_NAME_PLACE_ORDER,
  EVENT_NAME_PURCHASE,
} from '#/core/constants/events';
import type { OrderDetails } from '#/core/records/orders';

import { Analytics_Events } from './dispatch';
import {
  getCartParams,
  getCouponDiscount,
  getCouponParams,
  getDiscountParams,
  toDetailedCartItem,
} from './cartParams';
import type { CartData } from './types';

export const placeOrderEvent = ({
  cartData,
  paymentMode,
}: {
  cartData: CartData;
  /** The payment method’s code. */
  paymentMode?: string;
}) =>
  Analytics_Events({
    eventName: EVENT_NAME_PLACE_ORDER,
    params: {
      ...getOrderParams(cartData),
      Payment_mode: paymentMode ?? '',
      Coupon_code_applied: cartData?.coupon?.code ?? '',
      ...getDiscountParams(cartData),
    },
  });

/**
 * Unlike `placeOrderEvent`, this takes the payment method from the cart itself.
 */
export const checkoutFailedEvent = ({ cartData }: { cartData: CartData }) =>
  Analytics_Events({
    eventName: EVENT_NAME_CHECKOUT_FAILED,
    params: {
      ...getOrderParams(cartData),
      amount: cartData?.grandTotal ?? 0,
      Payment_mode: cartData?.paymentMethod?.code ?? '',
    },
  });

function getOrderParams(cartData: CartData) {
  // Leaves out the cart's `value`. `checkoutFailedEvent` sends the grand total as `amount`
  // instead.
  const { value: _, ...contents } = getCartParams(cartData, toDetailedCartItem);
  return {
    ...contents,
    ...getCouponParams(cartData?.coupon?.code),
    item_count: cartData?.totalItems ?? '',
    coupon_discount: getCouponDiscount(cartData),
  };
}

/** `cartData` is the cart that was ordered, since the current one is empty by now. */
export function purchaseEvent({
  orderDetails: order,
  cartData,
}: {
  orderDetails: OrderDetails;
  cartData: CartData;
}) {
  // The first shipping entry is used. The defaults cover a missing list or field, but a null field
  // stays null.
  const { city = '', country = '', region = '' } = order.shippingDetails?.[0] ?? {};
  const couponCode = order.couponCode ?? '';
  // The order's own total takes precedence over the cart's. `Number` also accepts a total in text
  // form, so '199.5' gives 199.5.
  const total = Number(order.orderTotal ?? cartData?.grandTotal ?? 0);
  // Items are flagged by the cart's coupon, while the event's own coupon params come from the
  // order's code.
  const { is_coupon } = getCouponParams(cartData?.coupon?.code);
  Analytics_Events({
    eventName: EVENT_NAME_PURCHASE,
    params: {
      coupon: couponCode,
      Coupon_code_applied: couponCode,
      ...getCouponParams(couponCode),
      coupon_discount: getCouponDiscount(cartData),
      currency: order.currency ?? cartData?.countryInfo?.currency ?? '',
      value: total,
      amount: total,
      items: cartData?.items?.map((line) => {
        const item = toDetailedCartItem(line);
        // Purchase items use a lowercase country, so 'BH' is sent as 'bh'.
        return { ...item, country: item.country.toLowerCase(), is_coupon };
      }),
      shipping: Number(order.shippingCharge ?? 0),
      transaction_id: order.orderNo,
      item_count: cartData?.totalItems ?? 0,
      total_amount_new: cartData?.grandTotal ?? 0,
      Payment_mode: order.paymentMode ?? '',
      shipping_city: city,
      shipping_country: country,
      shipping_region: region,
    },
  });
}
