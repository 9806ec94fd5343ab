import { VIEW_OFFER } from '#/core/constants/componentKeys';
import { SCREEN_NAME_MY_CART } from '#/core/constants/screens';
import { useConfig } from '#/core/settings';

import type { MessageDuration } from './coupon';
import { CouponCodeBlock } from './CouponCodeBlock';
import { GiftCardRedeem } from './GiftCardRedeem';
import { useHasGiftCards } from './giftCardTexts';
import { RedeemableBlock } from './RedeemableBlock';

/** Each leads to a sheet with all offers, or stands in a block of its own. */
const switches = { couponCodeV2Switch: true, giftcardV2Switch: true };
const useOfferSwitches = () => useConfig(SCREEN_NAME_MY_CART, VIEW_OFFER, switches);

export const CouponBlock = (props: MessageDuration) =>
  useOfferSwitches().couponCodeV2Switch ? (
    <RedeemableBlock type="coupons" />
  ) : (
    <CouponCodeBlock {...props} />
  );

export function GiftCardBlock() {
  const { giftcardV2Switch } = useOfferSwitches();
  if (!useHasGiftCards()) return null;
  return giftcardV2Switch ? <RedeemableBlock type="giftcard" /> : <GiftCardRedeem />;
}
