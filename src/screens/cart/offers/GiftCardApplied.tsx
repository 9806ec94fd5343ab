import type { StyleProp, ViewStyle } from 'react-native';

import { formatMoney } from '#/core/format';

import { AppliedCard } from './AppliedCard';
import { removeGiftCard, useCartGiftCard } from './giftCard';
import { useGiftCardTexts } from './giftCardTexts';

interface GiftCardAppliedProps {
  removeLabel?: string;
  style?: StyleProp<ViewStyle>;
}

/** The gift card on the cart, with its redeemed amount and remaining balance. */
export function GiftCardApplied(props: GiftCardAppliedProps) {
  const { redeemLabelSecondary, balanceLabel } = useGiftCardTexts();
  const card = useCartGiftCard();
  if (!card) return null;

  const redeemed = `${redeemLabelSecondary} ${formatMoney(card.currency, card.redeemed)}`;
  const balance = `${balanceLabel} ${formatMoney(card.currency, card.remaining)}`;
  return (
    <AppliedCard
      icon="giftCard"
      code={card.number}
      title={card.number}
      text={`${redeemed} | ${balance}`}
      onRemove={removeGiftCard}
      {...props}
    />
  );
}
