import type { ComponentType } from 'react';

import { COMPONENT_NAME_GIFT_CARD_PAGE_DATA, VIEW_OFFER } from '#/core/constants/components';
import { CLICK_AND_COLLECT } from '#/core/constants/delivery';
import { SCREEN_NAME_GIFT_CARD, SCREEN_NAME_MY_CART } from '#/core/constants/screens';
import { useSwitches } from '#/core/settings';
import { useAppSelector } from '#/core/store';

import { RedeemableBlock } from './offers/RedeemableBlock';
import { FreeGiftMyCartStrip } from './promo/FreeGiftMyCartStrip';
import { FreeShippingMessage } from './summary/FreeShippingMessage';
import { OrderSummary } from './summary/OrderSummary';

/**
 * What stands above the cart's lines. A section is given nothing: it reads the store, and draws
 * nothing where it has nothing to show.
 */
export const sectionsAboveLines: Record<string, ComponentType> = {
  freeShipping: FreeShippingMessage,
  freeGift: FreeGiftMyCartStrip,
};

export const sectionsBelowLines: Record<string, ComponentType> = {
  couponsAboveCrossSell: () => <Coupons place="aboveCrossSell" />,
  giftCard: GiftCard,
  couponsBelowCrossSell: () => <Coupons place="belowCrossSell" />,
  summary: Summary,
  couponsBelowSummary: () => <Coupons place="belowOrderSummary" />,
};

/** What stays at the bottom of the screen, above the total. */
export const sectionsOfBar: Record<string, ComponentType> = {};

export const Sections = ({ of: sections }: { of: Record<string, ComponentType> }) => (
  <>
    {Object.entries(sections).map(([key, Section]) => (
      <Section key={key} />
    ))}
  </>
);

const everywhere: Record<string, boolean> = { ae: true, bh: true, qa: true, om: true };
const switches = {
  couponCodeV2Switch: true,
  couponCodeConfigCart: everywhere,
  giftcardV2Switch: true,
  giftCardConfigsCart: everywhere,
};

type CouponPlace = 'aboveCrossSell' | 'belowCrossSell' | 'belowOrderSummary';

/** The shop moves its coupons about: they show at one place, which it can change at any time. */
function Coupons({ place }: { place: CouponPlace }) {
  const country = useAppSelector(({ auth }) => auth.country);
  const shownAt = useAppSelector(({ auth }) => auth.remoteConfig.showCouponCodePlacementMyCart);
  const { couponCodeV2Switch, couponCodeConfigCart } = useSwitches(
    SCREEN_NAME_MY_CART,
    VIEW_OFFER,
    switches,
  );
  const isOffered = place === 'belowOrderSummary' || couponCodeConfigCart[country];
  if (shownAt !== place || !isOffered) return null;
  return couponCodeV2Switch ? <RedeemableBlock type="coupons" /> : null;
}

const giftCardSwitches = { enableGiftCard: false };

function GiftCard() {
  const country = useAppSelector((state) => state.auth.country);
  const { enableGiftCard } = useSwitches(
    SCREEN_NAME_GIFT_CARD,
    COMPONENT_NAME_GIFT_CARD_PAGE_DATA,
    giftCardSwitches,
  );
  const { giftcardV2Switch, giftCardConfigsCart } = useSwitches(
    SCREEN_NAME_MY_CART,
    VIEW_OFFER,
    switches,
  );
  if (!enableGiftCard || !giftCardConfigsCart[country]) return null;
  return giftcardV2Switch ? <RedeemableBlock type="giftcard" /> : null;
}

function Summary() {
  const delivery = useAppSelector((state) => state.cart.currentSelectedDeliveryType?.code);
  return <OrderSummary isFromCart hideShippingAndHandlingFee={delivery === CLICK_AND_COLLECT} />;
}
