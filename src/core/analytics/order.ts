import type { OrderDetails } from '#/core/records/orders';

import type { CartData } from './types';

export function placeOrderEvent(_order: { cartData: CartData; paymentMode?: string }) {}

export function checkoutFailedEvent(_order: { cartData: CartData }) {}

/** `cartData` is the cart as it was when the order was placed. */
export function purchaseEvent(_order: { orderDetails: OrderDetails; cartData: CartData }) {}
