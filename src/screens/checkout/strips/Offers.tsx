import { useAppSelector } from '#/core/store';
import { CouponBlock, GiftCardBlock } from '#/screens/cart/offers/blocks';

import { useCheckoutConfig } from '../texts';

/** Remote config places the coupon and gift card blocks above or below the payment methods. */
function Offers({ isBelowPayment }: { isBelowPayment: boolean }) {
  const country = useAppSelector(({ auth }) => auth.country);
  const remoteConfig = useAppSelector(({ auth }) => auth.remoteConfig);
  const { couponCodeConfigCheckout, giftCardConfigsCheckout } = useCheckoutConfig();
  const isInThisSection = (belowPayment?: string) => (belowPayment === '1') === isBelowPayment;
  return (
    <>
      {couponCodeConfigCheckout[country] &&
        isInThisSection(remoteConfig.showCouponCodeBelowPayment) && <CouponBlock />}
      {giftCardConfigsCheckout[country] &&
        isInThisSection(remoteConfig.showgiftCardBelowPayment) && <GiftCardBlock />}
    </>
  );
}

export const OffersAbovePayment = () => <Offers isBelowPayment={false} />;
export const OffersBelowPayment = () => <Offers isBelowPayment />;
