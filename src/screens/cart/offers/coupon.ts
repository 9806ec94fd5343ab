import { useEffect, useState } from 'react';

import { logApplyCouponFailure, logApplyCouponSuccess } from '#/core/analytics';
import { COUPON_CODE, IS_COUPON_APPLIED } from '#/core/constants/storageKeys';
import type { CartOutput } from '#/core/records/cart';
import { logError } from '#/core/report';
import { store, useAppSelector } from '#/core/store';
import { useAsyncAction } from '#/core/useAsyncAction';
import { applyCoupon, removeCoupon } from '#/services/cart';

/** Returns the reason if the code was rejected. */
async function applyCouponCode(code: string): Promise<{ error?: string }> {
  const cartBefore = store.getState().cart.cartData;
  const { data, success, error } = await applyCoupon({ couponCode: code });
  const reason = success ? data.cartMeta?.couponError : (error.message ?? '');
  if (reason || !success) {
    logApplyCouponFailure({ couponCode: code, cartData: cartBefore });
    return { error: reason ?? '' };
  }
  logApplyCouponSuccess({ cartData: data });
  persist(COUPON_CODE.set(code), IS_COUPON_APPLIED.set(true));
  return {};
}

/** Returns false if the code couldn’t be removed. */
export async function removeCouponCode(): Promise<boolean> {
  const { success } = await removeCoupon();
  if (success) persist(COUPON_CODE.remove(), IS_COUPON_APPLIED.remove());
  return success;
}

const persist = (...writes: Promise<void>[]) => void Promise.all(writes).catch(logError);

export interface MessageDuration {
  /** How long the result of applying a code is displayed, in milliseconds. */
  messageDuration?: number;
}

/** Applies a code. The result is available for a few seconds. */
export function useApplyCoupon(
  code: string,
  onFailure?: (message: string) => void,
  noticeDuration = 4000,
) {
  const couponCode = useCartCoupon()?.code;
  const [notice, setNotice] = useState<{ error?: string; couponCode?: string }>();
  useEffect(() => {
    if (!notice) return;
    const timer = setTimeout(() => setNotice(undefined), noticeDuration);
    return () => clearTimeout(timer);
  }, [notice, noticeDuration]);

  const [isApplying, apply] = useAsyncAction(async () => {
    setNotice(undefined);
    const result = await applyCouponCode(code);
    setNotice({ ...result, couponCode: getCoupon(store.getState().cart.cartData)?.code });
    if (result.error !== undefined) onFailure?.(result.error);
  });
  // Another coupon may have been applied since.
  const hasFailed = notice?.error !== undefined && notice.couponCode === couponCode;
  return {
    apply,
    isApplying,
    error: notice?.error,
    hasFailed,
    isApplied: !!notice && notice.error === undefined,
  };
}

/** The coupon on the cart, with its discount or the reason why it isn’t valid. */
export function getCoupon({ coupon, cartMeta }: Partial<CartOutput>) {
  const code = coupon?.code;
  if (!code) return undefined;
  const line = cartMeta?.couponwiseDiscount?.find(({ couponType }) => couponType === code);
  const error = cartMeta?.couponError;
  if (!line && !error) return undefined;
  return { code, error, discount: Math.abs(Number(line?.couponDiscount) || 0) };
}

export const useCartCoupon = () => getCoupon(useAppSelector((state) => state.cart.cartData));
