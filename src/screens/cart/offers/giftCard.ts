import { useEffect, useState } from 'react';

import { COMPONENT_NAME_GIFT_CARD_PAGE_DATA } from '#/core/constants/components';
import { SCREEN_NAME_GIFT_CARD } from '#/core/constants/screens';
import { roundHalfUp } from '#/core/format';
import type { CartOutput } from '#/core/records/cart';
import type { GiftVoucher } from '#/core/records/customer';
import { useSwitches, useTexts } from '#/core/settings';
import { useAppSelector } from '#/core/store';
import { useBusy } from '#/core/useBusy';
import { updateGiftCardInformation, validateGiftCard, validateGiftCardPin } from '#/services/cart';

/** The gift card that pays a part of the cart, and what will be left on it. */
export function giftCardOf({ giftCard, countryInfo }: Partial<CartOutput>) {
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

export const useCartGiftCard = () => giftCardOf(useAppSelector((state) => state.cart.cartData));

/** Takes the gift card off the cart. Gives whether it has gone. */
export const removeGiftCard = async (): Promise<boolean> =>
  (await updateGiftCardInformation()).success;

const SHOWN_FOR = 3000;

/**
 * Leads from a gift card's number to paying with it. Electronic ones ask for their PIN on the way.
 * `onFailure` hears what went wrong, or nothing where nobody put it into words.
 */
export function useGiftCardForm(
  onFailure: (message: string) => void,
  /** Whoever mistypes a PIN begins again with the card. */
  { startsOver = false } = {},
) {
  const texts = useGiftCardTexts();
  const [number, setNumber] = useState('');
  const [pin, setPin] = useState('');
  /** Its PIN is awaited. */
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

  const [isChecking, check] = useBusy(async () => {
    const { success, data: card } = await validateGiftCard({ giftCardNumber: number });
    if (!success) onFailure('');
    else if (!(Number(card.currentBalance) > 0)) onFailure(texts.noBalanceRedeemLabel);
    else if (card.gvType === 'E-Gift') setLockedCard(card);
    else await payWith(card);
  });
  const [isVerifying, verify] = useBusy(async () => {
    const { success, data, error } = await validateGiftCardPin({ giftCardNumber: number, pin });
    const isRight = success && data.giftVoucherNumber === lockedCard?.giftVoucherNumber;
    if (isRight && lockedCard) return payWith(lockedCard);
    setPin('');
    if (startsOver) startOver();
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
    startOver,
    isBusy: isChecking || isVerifying,
    isApplied,
  };
}

export type GiftCardForm = ReturnType<typeof useGiftCardForm>;

const defaults = {
  gitVoucherLabel: 'Redeem Gift Voucher',
  enterYourVoucher: 'Enter Your Voucher Number',
  redeemLabel: 'REDEEM',
  enterPinLabel: 'Enter {pincount} digit pin',
  verifyLabel: 'VERIFY',
  submitLabel: 'Submit',
  removeLabeL: 'Remove',
  redeemLabelSecondary: 'Redeem',
  balanceLabel: 'Balance',
  noBalanceRedeemLabel: 'Sorry, there is no balance or already redeemed in this voucher',
  invalidGiftVoucher: 'Invalid Gift Voucher PIN',
  mabrook: 'Mabrook',
  giftCardLabel: 'Gift card',
  cardRedeemed: 'Gift Card redeemed successfully',
};
const switches = { enableGiftCard: false, pinCount: 4, activeSectionByRemote: [] as number[] };
const component = [SCREEN_NAME_GIFT_CARD, COMPONENT_NAME_GIFT_CARD_PAGE_DATA] as const;

export const useGiftCardTexts = () => useTexts(...component, defaults, 'mobileAppSpecific');
export const useGiftCardSwitches = () => useSwitches(...component, switches);

/** Whether orders can be paid with gift cards at all. */
export const useHasGiftCards = () => useGiftCardSwitches().enableGiftCard;
