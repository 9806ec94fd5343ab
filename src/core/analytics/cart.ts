import type { CartItem } from '#/core/records/cart';
import type { ProductDetail } from '#/core/records/catalogue';

import type { CartData, LoggedProduct } from './types';

export function addToCartLogEvent(_added: LoggedProduct & { cartData?: CartData }) {}

export function addToCartLogErrorEvent(_refused: { productData: ProductDetail }) {}

export function cartViewLogEvent(_seen: { cartData: CartData }) {}

export function logRemoveFromCart(_removed: { items: CartItem[] }) {}

export function logApplyCouponSuccess(_answer: { cartData: CartData }) {}

/** `cartData` is the cart as it was before the attempt. */
export function logApplyCouponFailure(_attempt: { cartData: CartData; couponCode: string }) {}
