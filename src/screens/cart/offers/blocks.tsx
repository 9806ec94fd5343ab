import { VIEW_OFFER } from '#/core/constants/componentKeys';
import { SCREEN_NAME_MY_CART } from '#/core/constants/screens';
import { useConfig } from '#/core/settings';

import type { MessageDuration } from './coupon';
import { CouponCodeBlock } from './CouponCodeBlock';
import { GiftCardRedeem } from './GiftCardRedeem';
import { useHasGiftCards } from './giftCardTexts';
import { RedeemableBlock } from './RedeemableBlock';

/** True for a row that opens the offers sheet, false for a separate section in the cart. */
const configDefaults = { couponCodeV2Switch: true, giftcardV2Switch: true };
const useOfferConfig = () => useConfig(SCREEN_NAME_MY_CART, VIEW_OFFER, configDefaults);

export const CouponBlock = (props: MessageDuration) =>
  useOfferConfig().couponCodeV2Switch ? (
    <RedeemableBlock type="coupons" />
  ) : (
    <CouponCodeBlock {...props} />
  );

export function GiftCardBlock() {
  const { giftcardV2Switch } = useOfferConfig();
  if (!useHasGiftCards()) return null;
  return giftcardV2Switch ? <RedeemableBlock type="giftcard" /> : <GiftCardRedeem />;
}
