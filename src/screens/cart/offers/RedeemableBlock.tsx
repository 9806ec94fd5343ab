interface RedeemableBlockProps {
  type: 'coupons' | 'giftcard';
  topSepeartor?: boolean;
  bottomSeperator?: boolean;
}

/** The coupon or gift card in use, or the way to the sheet that offers them. */
export function RedeemableBlock(_props: RedeemableBlockProps) {
  return null;
}
