import type { ComponentType } from 'react';

import { isPickupCart } from '#/core/cart';
import { VIEW_OFFER } from '#/core/constants/componentKeys';
import { forEveryCountry } from '#/core/constants/countries';
import { SCREEN_NAME_MY_CART } from '#/core/constants/screens';
import { type ByCountry, useConfig } from '#/core/settings';
import { useAppSelector } from '#/core/store';
import { TovraWidget } from '#/screens/account/loyalty/TovraWidget';

import { CartCrossSell } from './crossSell/CrossSellWidgets';
import { CouponBlock, GiftCardBlock } from './offers/blocks';
import { FreeGift } from './promo/FreeGift';
import { BuyNowPayLater } from './payLater/BuyNowPayLater';
import { EasyEmiPlans } from './payLater/EasyEmiPlans';
import { FreeGiftMyCartStrip } from './promo/FreeGiftMyCartStrip';
import { getAmountToPay } from './summary/charges';
import { FreeShippingMessage } from './summary/FreeShippingMessage';
import { OrderSummary } from './summary/OrderSummary';

/**
 * What stands above the cart's lines. A section is given nothing: it reads the store, and draws
 * nothing where it has nothing to show.
 */
export const sectionsAboveLines: Record<string, ComponentType> = {
  freeShipping: FreeShippingMessage,
  wayToFreeGift: FreeGiftMyCartStrip,
  freeGift: FreeGift,
};

export const sectionsBelowLines: Record<string, ComponentType> = {
  couponsAboveCrossSell: () => <Coupons place="aboveCrossSell" />,
  giftCard: GiftCard,
  crossSell: CartCrossSell,
  couponsBelowCrossSell: () => <Coupons place="belowCrossSell" />,
  summary: Summary,
  points: Points,
  couponsBelowSummary: () => <Coupons place="belowOrderSummary" />,
  payLater: BuyNowPayLater,
};

/** What stays at the bottom of the screen, above the total. */
export const checkoutBarSections: Record<string, ComponentType> = { instalments: EasyEmiPlans };

export const Sections = ({ sections }: { sections: Record<string, ComponentType> }) => (
  <>
    {Object.entries(sections).map(([key, Section]) => (
      <Section key={key} />
    ))}
  </>
);

const everywhere: ByCountry<boolean> = forEveryCountry(true);
const switches = { couponCodeConfigCart: everywhere, giftCardConfigsCart: everywhere };

type CouponPlace = 'aboveCrossSell' | 'belowCrossSell' | 'belowOrderSummary';

/** The remote configuration tells at which place of the cart the coupons show. */
function Coupons({ place }: { place: CouponPlace }) {
  const country = useAppSelector(({ auth }) => auth.country);
  const shownAt = useAppSelector(({ auth }) => auth.remoteConfig.showCouponCodePlacementMyCart);
  const { couponCodeConfigCart } = useConfig(SCREEN_NAME_MY_CART, VIEW_OFFER, switches);
  const isOffered = place === 'belowOrderSummary' || couponCodeConfigCart[country];
  if (shownAt !== place || !isOffered) return null;
  return <CouponBlock messageDuration={5000} />;
}

function GiftCard() {
  const country = useAppSelector((state) => state.auth.country);
  const { giftCardConfigsCart } = useConfig(SCREEN_NAME_MY_CART, VIEW_OFFER, switches);
  return giftCardConfigsCart[country] ? <GiftCardBlock /> : null;
}

function Summary() {
  const isPickup = useAppSelector((state) => isPickupCart(state.cart.cartData));
  return <OrderSummary isFromCart hideShippingAndHandlingFee={isPickup} />;
}

/** Points are earned with what is paid in the end. */
function Points() {
  const toPay = useAppSelector(
    ({ cart }) => getAmountToPay(cart.cartData, { isFromCart: true }).toPay,
  );
  return <TovraWidget amount={toPay} type="CART" />;
}
