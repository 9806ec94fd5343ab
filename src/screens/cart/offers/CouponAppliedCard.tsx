import type { StyleProp, ViewStyle } from 'react-native';

import { deduction, money } from '#/core/format';
import { useAppSelector } from '#/core/store';

import { AppliedCard } from './AppliedCard';
import { removeCode, useCartCoupon } from './coupon';
import { useOfferTexts } from './texts';

interface CouponAppliedCardProps {
  appliedLabel?: string;
  drawing?: string;
  onRemove?: () => Promise<boolean>;
  removeLabel?: string;
  style?: StyleProp<ViewStyle>;
}

/** The coupon on the cart, with what it saves or why it does not count. */
export function CouponAppliedCard({ appliedLabel, ...props }: CouponAppliedCardProps) {
  const texts = useOfferTexts();
  const coupon = useCartCoupon();
  const currency = useAppSelector((state) => state.cart.cartData.countryInfo?.currency);
  if (!coupon) return null;

  const { code, error, discount } = coupon;
  return (
    <AppliedCard
      icon="coupon"
      code={code}
      title={error ? code : `${code} ${appliedLabel || texts.appliedLabel}`}
      text={error || deduction(money(currency, discount))}
      isRefused={!!error}
      onRemove={removeCode}
      {...props}
    />
  );
}
