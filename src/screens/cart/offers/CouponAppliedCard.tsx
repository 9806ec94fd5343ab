import type { StyleProp, ViewStyle } from 'react-native';

import { formatDeduction, formatMoney } from '#/core/format';
import { useAppSelector } from '#/core/store';

import { AppliedCard } from './AppliedCard';
import { removeCouponCode, useCartCoupon } from './coupon';
import { useOfferTexts } from './texts';

interface CouponAppliedCardProps {
  appliedLabel?: string;
  iconUrl?: string;
  onRemove?: () => Promise<boolean>;
  removeLabel?: string;
  style?: StyleProp<ViewStyle>;
}

/** The coupon on the cart, with its discount or the reason why it isn’t valid. */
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
      text={error || formatDeduction(formatMoney(currency, discount))}
      isInvalid={!!error}
      onRemove={removeCouponCode}
      {...props}
    />
  );
}
