import { useAppSelector } from '#/core/store';
import { CouponBlock, GiftCardBlock } from '#/screens/cart/offers/blocks';

import { useCheckoutConfig } from '../texts';

/** Coupon and gift card: the shop has each above or below the ways to pay. */
function Offers({ isBelowPayment }: { isBelowPayment: boolean }) {
  const country = useAppSelector(({ auth }) => auth.country);
  const shop = useAppSelector(({ auth }) => auth.remoteConfig);
  const { couponCodeConfigCheckout, giftCardConfigsCheckout } = useCheckoutConfig();
  const stands = (belowPayment?: string) => (belowPayment === '1') === isBelowPayment;
  return (
    <>
      {couponCodeConfigCheckout[country] && stands(shop.showCouponCodeBelowPayment) && (
        <CouponBlock />
      )}
      {giftCardConfigsCheckout[country] && stands(shop.showgiftCardBelowPayment) && (
        <GiftCardBlock />
      )}
    </>
  );
}

export const OffersAbovePayment = () => <Offers isBelowPayment={false} />;
export const OffersBelowPayment = () => <Offers isBelowPayment />;
