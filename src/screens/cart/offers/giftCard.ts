import { useEffect, useRef, useState } from 'react';

import { roundHalfUp } from '#/core/format';
import type { CartOutput } from '#/core/records/cart';
import type { GiftVoucher } from '#/core/records/customer';
import { useAppSelector } from '#/core/store';
import { useAsyncAction } from '#/core/useAsyncAction';
import { updateGiftCardInformation, validateGiftCard, validateGiftCardPin } from '#/services/cart';

import { useGiftCardTexts } from './giftCardTexts';

/** The gift card on the cart, with its redeemed amount and remaining balance. */
export function getGiftCard({ giftCard, countryInfo }: Partial<CartOutput>) {
  const balance = Number(giftCard?.currentBalance);
  if (!balance) return undefined;
  const redeemed = Number(giftCard?.redeemedAmount) || 0;
  return {
    number: giftCard?.giftVoucherNumber ?? '',
    currency: countryInfo?.currency,
    redeemed,
    remaining: roundHalfUp(balance - redeemed, 3),
  };
}

export const useCartGiftCard = () => getGiftCard(useAppSelector((state) => state.cart.cartData));

/** Returns false if the gift card couldn’t be removed. */
export const removeGiftCard = async (): Promise<boolean> =>
  (await updateGiftCardInformation()).success;

const SUCCESS_DURATION_MS = 3000;

/**
 * Validates a gift card and applies it to the cart. Electronic gift cards also need their PIN.
 * `onFailure` receives the error message, which may be empty.
 */
export function useGiftCardForm(
  onFailure: (message: string) => void,
  /** Clears the card number, too, if the PIN is wrong. */
  { resetOnWrongPin = false } = {},
) {
  const texts = useGiftCardTexts();
  const [number, setNumber] = useState('');
  const [pin, setPin] = useState('');
  const pinField = useRef<{ focus: () => void }>(null);
  /** A valid card that still needs its PIN. */
  const [lockedCard, setLockedCard] = useState<GiftVoucher>();
  const [isApplied, setApplied] = useState(false);
  useEffect(() => {
    if (!isApplied) return;
    const timer = setTimeout(() => setApplied(false), SUCCESS_DURATION_MS);
    return () => clearTimeout(timer);
  }, [isApplied]);

  async function apply(card: GiftVoucher) {
    const { success, error } = await updateGiftCardInformation(card);
    setPin('');
    setLockedCard(undefined);
    if (!success) return onFailure(error.message);
    setNumber('');
    setApplied(true);
  }

  const [isChecking, check] = useAsyncAction(async () => {
    const { success, data: card, error } = await validateGiftCard({ giftCardNumber: number });
    const hasResponse = success || error.message;
    if (!hasResponse) onFailure('');
    else if (!card || !(Number(card.currentBalance) > 0)) onFailure(texts.noBalanceRedeemLabel);
    else if (card.gvType === 'E-Gift') setLockedCard(card);
    else await apply(card);
  });
  const [isVerifying, verify] = useAsyncAction(async () => {
    const giftCardNumber = lockedCard?.giftVoucherNumber ?? '';
    const { success, data, error } = await validateGiftCardPin({ giftCardNumber, pin });
    const hasResponse = success || error.message;
    if (!hasResponse) return onFailure('');
    const isPinCorrect = data?.giftVoucherNumber === giftCardNumber;
    if (isPinCorrect && lockedCard) return apply(lockedCard);
    setPin('');
    if (resetOnWrongPin) {
      setNumber('');
      setLockedCard(undefined);
    } else {
      pinField.current?.focus();
    }
    onFailure(texts.invalidGiftVoucher);
  });

  return {
    number,
    setNumber,
    check,
    needsPin: !!lockedCard,
    pin,
    setPin,
    pinField,
    verify,
    isBusy: isChecking || isVerifying,
    isApplied,
  };
}

export type GiftCardForm = ReturnType<typeof useGiftCardForm>;
