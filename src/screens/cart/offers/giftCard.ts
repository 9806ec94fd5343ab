import { useEffect, useState } from 'react';

import { roundHalfUp } from '#/core/format';
import type { CartOutput } from '#/core/records/cart';
import type { GiftVoucher } from '#/core/records/customer';
import { useAppSelector } from '#/core/store';
import { useAsyncAction } from '#/core/useAsyncAction';
import { updateGiftCardInformation, validateGiftCard, validateGiftCardPin } from '#/services/cart';

import { useGiftCardTexts } from './giftCardTexts';

/** The gift card that pays a part of the cart, and what will be left on it. */
export function getGiftCard({ giftCard, countryInfo }: Partial<CartOutput>) {
  const balance = Number(giftCard?.currentBalance);
  if (!balance) return undefined;
  const redeemed = Number(giftCard?.redeemedAmount) || 0;
  return {
    number: giftCard?.giftVoucherNumber ?? '',
    currency: countryInfo?.currency,
    redeemed,
    left: roundHalfUp(balance - redeemed, 3),
  };
}

export const useCartGiftCard = () => getGiftCard(useAppSelector((state) => state.cart.cartData));

/** Takes the gift card off the cart. Returns whether that worked. */
export const removeGiftCard = async (): Promise<boolean> =>
  (await updateGiftCardInformation()).success;

const SHOWN_FOR = 3000;

/**
 * Leads from a gift card's number to paying with it. Electronic ones ask for their PIN on the way.
 * `onFailure` hears what went wrong, or nothing where nobody put it into words.
 */
export function useGiftCardForm(
  onFailure: (message: string) => void,
  /** After a wrong PIN the shopper enters the card's number again. */
  { resetOnWrongPin = false } = {},
) {
  const texts = useGiftCardTexts();
  const [number, setNumber] = useState('');
  const [pin, setPin] = useState('');
  /** A valid card whose PIN is still to be entered. */
  const [lockedCard, setLockedCard] = useState<GiftVoucher>();
  const [isApplied, setApplied] = useState(false);
  useEffect(() => {
    if (!isApplied) return;
    const timer = setTimeout(() => setApplied(false), SHOWN_FOR);
    return () => clearTimeout(timer);
  }, [isApplied]);

  function startOver() {
    setNumber('');
    setPin('');
    setLockedCard(undefined);
  }
  async function payWith(card: GiftVoucher) {
    const { success, error } = await updateGiftCardInformation(card);
    if (!success) return onFailure(error.message);
    setApplied(true);
    startOver();
  }

  const [isChecking, check] = useAsyncAction(async () => {
    const { success, data: card } = await validateGiftCard({ giftCardNumber: number });
    if (!success) onFailure('');
    else if (!(Number(card.currentBalance) > 0)) onFailure(texts.noBalanceRedeemLabel);
    else if (card.gvType === 'E-Gift') setLockedCard(card);
    else await payWith(card);
  });
  const [isVerifying, verify] = useAsyncAction(async () => {
    const { success, data, error } = await validateGiftCardPin({ giftCardNumber: number, pin });
    const isRight = success && data.giftVoucherNumber === lockedCard?.giftVoucherNumber;
    if (isRight && lockedCard) return payWith(lockedCard);
    setPin('');
    if (resetOnWrongPin) startOver();
    onFailure(success ? texts.invalidGiftVoucher : error.message);
  });

  return {
    number,
    setNumber,
    check,
    needsPin: !!lockedCard,
    pin,
    setPin,
    verify,
    isBusy: isChecking || isVerifying,
    isApplied,
  };
}

export type GiftCardForm = ReturnType<typeof useGiftCardForm>;
