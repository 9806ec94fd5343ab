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
import { UnfinishedPaymentBanner } from './UnfinishedPaymentBanner';

/**
 * Displayed above the cart’s lines. Sections have no props: they read the store, and render nothing
 * if they have nothing to show.
 */
export const sectionsAboveLines: Record<string, ComponentType> = {
  unfinishedPayment: UnfinishedPaymentBanner,
  freeShipping: FreeShippingMessage,
  freeGiftProgress: FreeGiftMyCartStrip,
  freeGift: FreeGift,
};

export const sectionsBelowLines: Record<string, ComponentType> = {
  couponsAboveCrossSell: () => <Coupons placement="aboveCrossSell" />,
  giftCard: GiftCard,
  crossSell: CartCrossSell,
  couponsBelowCrossSell: () => <Coupons placement="belowCrossSell" />,
  summary: Summary,
  points: Points,
  couponsBelowSummary: () => <Coupons placement="belowOrderSummary" />,
  payLater: BuyNowPayLater,
};

/** Displayed at the bottom of the screen, above the total. */
export const checkoutBarSections: Record<string, ComponentType> = { instalments: EasyEmiPlans };

export const Sections = ({ sections }: { sections: Record<string, ComponentType> }) => (
  <>
    {Object.entries(sections).map(([key, Section]) => (
      <Section key={key} />
    ))}
  </>
);

const allCountries: ByCountry<boolean> = forEveryCountry(true);
const configDefaults = { couponCodeConfigCart: allCountries, giftCardConfigsCart: allCountries };

type CouponPlacement = 'aboveCrossSell' | 'belowCrossSell' | 'belowOrderSummary';

/** The remote configuration sets the placement of the coupons in the cart. */
function Coupons({ placement }: { placement: CouponPlacement }) {
  const country = useAppSelector(({ auth }) => auth.country);
  const activePlacement = useAppSelector(
    ({ auth }) => auth.remoteConfig.showCouponCodePlacementMyCart,
  );
  const { couponCodeConfigCart } = useConfig(SCREEN_NAME_MY_CART, VIEW_OFFER, configDefaults);
  const isEnabled = placement === 'belowOrderSummary' || couponCodeConfigCart[country];
  if (activePlacement !== placement || !isEnabled) return null;
  return <CouponBlock messageDuration={5000} />;
}

function GiftCard() {
  const country = useAppSelector((state) => state.auth.country);
  const { giftCardConfigsCart } = useConfig(SCREEN_NAME_MY_CART, VIEW_OFFER, configDefaults);
  return giftCardConfigsCart[country] ? <GiftCardBlock /> : null;
}

function Summary() {
  const isPickup = useAppSelector((state) => isPickupCart(state.cart.cartData));
  return <OrderSummary isFromCart hideShippingAndHandlingFee={isPickup} />;
}

/** Points are earned on the amount to pay. */
function Points() {
  const toPay = useAppSelector(
    ({ cart }) => getAmountToPay(cart.cartData, { isFromCart: true }).toPay,
  );
  return <TovraWidget amount={toPay} type="CART" />;
}
