import { useEffect, useState } from 'react';

import { logApplyCouponFailure, logApplyCouponSuccess } from '#/core/analytics';
import { COUPON_CODE, IS_COUPON_APPLIED } from '#/core/constants/storageKeys';
import type { CartOutput } from '#/core/records/cart';
import { logError } from '#/core/report';
import { store, useAppSelector } from '#/core/store';
import { useAsyncAction } from '#/core/useAsyncAction';
import { applyCoupon, removeCoupon } from '#/services/cart';

/** Puts a code on the cart. Returns what is wrong with it, if anything. */
export async function applyCouponCode(code: string): Promise<{ error?: string }> {
  const cartBefore = store.getState().cart.cartData;
  const { data, success, error } = await applyCoupon({ couponCode: code.trim() });
  const refusal = success ? data.cartMeta?.couponError : (error.message ?? '');
  if (refusal || !success) {
    logApplyCouponFailure({ couponCode: code, cartData: cartBefore });
    return { error: refusal ?? '' };
  }
  logApplyCouponSuccess({ cartData: data });
  remember(COUPON_CODE.set(code), IS_COUPON_APPLIED.set(true));
  return {};
}

/** Takes the code off the cart. Returns whether that worked. */
export async function removeCouponCode(): Promise<boolean> {
  const { success } = await removeCoupon();
  if (success) remember(COUPON_CODE.remove(), IS_COUPON_APPLIED.remove());
  return success;
}

const remember = (...writes: Promise<void>[]) => void Promise.all(writes).catch(logError);

export interface MessageDuration {
  /** For how many milliseconds a shopper reads what came of a code. */
  messageDuration?: number;
}

/** Applies a code, and tells for a few seconds whether it succeeded or what went wrong. */
export function useApplyCoupon(
  code: string,
  onFailure?: (message: string) => void,
  noticeTime = 4000,
) {
  const [notice, setNotice] = useState<{ error?: string }>();
  useEffect(() => {
    if (!notice) return;
    const timer = setTimeout(() => setNotice(undefined), noticeTime);
    return () => clearTimeout(timer);
  }, [notice, noticeTime]);

  const [isApplying, apply] = useAsyncAction(async () => {
    setNotice(undefined);
    const result = await applyCouponCode(code);
    setNotice(result);
    if (result.error !== undefined) onFailure?.(result.error);
  });
  const hasFailed = notice?.error !== undefined;
  return { apply, isApplying, error: notice?.error, hasFailed, isApplied: !!notice && !hasFailed };
}

/** The coupon on the cart: what it takes off, or why it does not count. */
export function getCoupon({ coupon, cartMeta }: Partial<CartOutput>) {
  const code = coupon?.code;
  if (!code) return undefined;
  const line = cartMeta?.couponwiseDiscount?.find(({ couponType }) => couponType === code);
  const error = cartMeta?.couponError;
  if (!line && !error) return undefined;
  return { code, error, discount: Math.abs(Number(line?.couponDiscount) || 0) };
}

export const useCartCoupon = () => getCoupon(useAppSelector((state) => state.cart.cartData));
