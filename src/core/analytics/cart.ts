/*
 * Logs what happens to a cart: adding, failing to add, viewing, removing, and trying a coupon. The
 * loggers pick an item shape for the cart lines, let `getCartParams` or `getDiscountParams` add
 * the totals, and send the result through `Analytics_Events`. They read the cart they are given,
 * so the caller decides whether it shows the state before or after the change.
 */
import {
  EVENT_NAME_ADD_SHIPPING_INFO,
  EVENT_NAME_ADD_TO_CART,
  EVENT_NAME_ADD_TO_CART_ERROR,
  EVENT_NAME_COUPON_APPLY_FAILURE,
  EVENT_NAME_COUPON_APPLY_SUCCESS,
  EVENT_NAME_PREMOVE_FROM_CART,
  EVENT_NAME_VIEW_CART,
} from '#/core/constants/events';
import type { CartItem } from '#/core/records/cart';
import type { ProductDetail } from '#/core/records/catalogue';

import { Analytics_Events } from './dispatch';
import {
  getCartParams,
  getDiscountParams,
  toBriefCartItem,
  toDetailedCartItem,
  toCartItemWithoutName,
} from './cartParams';
import { toAnalyticsItem, getPriceParams } from './loggedProduct';
import type { CartData, LoggedProduct } from './types';

/** `cartData` is the cart after adding the product. */
export function addToCartLogEvent({
  cartData,
  ...product
}: LoggedProduct & { cartData?: CartData }) {
  const { currency, value } = getPriceParams(product);
  // A value of 0 counts as missing, so a product without a price or currency isn’t logged as
  // added.
  if (!value || !currency) return;
  Analytics_Events({
    eventName: EVENT_NAME_ADD_TO_CART,
    params: { currency, items: [toAnalyticsItem(product)], value, ...getDiscountParams(cartData) },
  });
}

export const addToCartLogErrorEvent = ({ productData }: { productData: ProductDetail }) =>
  Analytics_Events({
    eventName: EVENT_NAME_ADD_TO_CART_ERROR,
    params: toAnalyticsItem({ dataDefinition: 'catalog', productData }),
  });

/**
 * The discount params are spread last, so they win over cart params of the same name. A missing
 * cart still logs the event, with no items.
 */
export const cartViewLogEvent = ({ cartData }: { cartData: CartData }) =>
  Analytics_Events({
    eventName: EVENT_NAME_VIEW_CART,
    params: {
      ...getCartParams(cartData, (line) => ({
        ...toItemWithAmount(line),
        prid: line.sku ?? '',
        prqty: line.product?.cart?.qty ?? 0,
      })),
      item_count: cartData?.totalItems,
      ...getDiscountParams(cartData),
    },
  });

/** Only logs the first item. */
export const logRemoveFromCart = ({ items: [line] }: { items: CartItem[] }) => {
  // An empty list has no first line, and nothing is logged.
  if (!line) return;
  const item = toItemWithAmount(line);
  // An unknown language is '' and stays '' in upper case, which `??` would let through; `||` turns
  // it into 'EN'.
  const language = item.language.toUpperCase() || 'EN';
  Analytics_Events({
    eventName: EVENT_NAME_PREMOVE_FROM_CART,
    params: { items: [{ ...item, language, producturl: item.producturl ?? '' }] },
  });
};

/**
 * `amount` repeats the price without multiplying it by the quantity. Unknown stock is '' in the
 * detailed item and becomes 'no' here, and the upper-case country is turned back to lower case.
 */
function toItemWithAmount(line: CartItem) {
  const item = toDetailedCartItem(line);
  return {
    ...item,
    amount: item.price,
    is_in_stock: item.is_in_stock || 'no',
    country: item.country.toLowerCase(),
  };
}

export function logApplyCouponSuccess({ cartData }: { cartData: CartData }) {
  Analytics_Events({ eventName: EVENT_NAME_ADD_SHIPPING_INFO, params: {} });
  // The code is read from the cart, so `cartData` has to be the cart with the coupon already
  // applied.
  Analytics_Events({
    eventName: EVENT_NAME_COUPON_APPLY_SUCCESS,
    params: { ...getCartParams(cartData, toBriefCartItem), couponCode: cartData?.coupon?.code },
  });
}

/** `cartData` is the cart before the coupon was tried. */
export const logApplyCouponFailure = ({
  cartData,
  couponCode,
}: {
  cartData: CartData;
  couponCode: string;
}) =>
  Analytics_Events({
    eventName: EVENT_NAME_COUPON_APPLY_FAILURE,
    params: { ...getCartParams(cartData, toCartItemWithoutName), couponCode },
  });
