import { useEffect } from 'react';

import { PAYMENT_METHOD_COMPONENT } from '#/core/constants/componentKeys';
import { PAYMENT_TYPE_PAYFORT } from '#/core/constants/payments';
import { SCREEN_NAME_CHECKOUT } from '#/core/constants/screens';
import type { CartOutput } from '#/core/records/cart';
import { type ByCountry, useConfig } from '#/core/settings';
import { store, useAppSelector } from '#/core/store';
import { getCardBin } from '#/screens/account/cards/savedCard';
import { getAmountToPay } from '#/screens/cart/summary/charges';
import { applyCardPromotion } from '#/services/cart';

type Cart = Partial<CartOutput>;

/** The service removes the discount if it receives fewer than six digits. */
const INCOMPLETE_BIN = '00000';

const defaultConfig = { cardPromotionConfigApp: {} as ByCountry<boolean> };

function useHasBankOffers(): boolean {
  const country = useAppSelector((state) => state.auth.country);
  const settingsKey = [SCREEN_NAME_CHECKOUT, PAYMENT_METHOD_COMPONENT] as const;
  return !!useConfig(...settingsKey, defaultConfig).cardPromotionConfigApp[country];
}

/** Applies the discount of the card’s bank, which is identified by the BIN (the first six digits). */
export function useApplyBankOffer(bin?: string) {
  const hasBankOffers = useHasBankOffers();
  useEffect(() => {
    if (hasBankOffers) void (bin ? sendBin(bin) : removeBankOffer());
  }, [hasBankOffers, bin]);
}

/**
 * Removes a bank’s discount if its card is no longer selected, and when the checkout closes. It may
 * also be left from an earlier checkout.
 */
export function useRemoveUnusedBankOffer(isCardSelected: boolean) {
  const hasBankOffers = useHasBankOffers();
  const hasDiscount = useAppSelector(({ cart }) => getBankDiscount(cart.cartData) > 0);
  const isUnused = hasBankOffers && hasDiscount && !isCardSelected;
  useEffect(() => {
    if (isUnused) void removeBankOffer();
  }, [isUnused]);
  useEffect(() => () => void removeBankOffer(), []);
}

/** The last BIN sent. Its discount may not have arrived yet. */
let lastBin = INCOMPLETE_BIN;

async function sendBin(bin: string) {
  lastBin = bin;
  await applyCardPromotion({ bin });
}

async function removeBankOffer() {
  const { cartData } = store.getState().cart;
  const mayHaveOffer = lastBin !== INCOMPLETE_BIN || getBankDiscount(cartData) > 0;
  // The cart may have been ordered.
  if (cartData._id && mayHaveOffer) await sendBin(INCOMPLETE_BIN);
}

/**
 * A bank’s discount is only valid for its own cards. An earlier request to remove it may have
 * failed, so the BIN is sent again before the order is placed.
 */
export async function reapplyBankOffer(cart: Cart, cardNumber = '') {
  if (getBankDiscount(cart) > 0) await sendBin(getCardBin(cardNumber) ?? INCOMPLETE_BIN);
}

/** The amount to pay with another payment method than the selected one. */
export function getTotalWithoutBankOffer(cart: Cart): number {
  const { toPay } = getAmountToPay(cart, { paymentUnSelected: true });
  // With other payment methods, these discounts are general promotions.
  return cart.paymentMethod?.code === PAYMENT_TYPE_PAYFORT ? toPay + getBankDiscount(cart) : toPay;
}

/** Discounts without a code, or with another code than the cart’s coupon, are from a bank. */
function getBankDiscount({ coupon, cartMeta }: Cart): number {
  const bankOffers = (cartMeta?.couponwiseDiscount ?? []).filter(
    ({ couponType }) => !couponType || couponType !== coupon?.code,
  );
  return bankOffers.reduce((sum, offer) => sum + Math.abs(Number(offer.couponDiscount) || 0), 0);
}
