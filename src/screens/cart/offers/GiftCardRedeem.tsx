import { errorToast } from '#/core/report';

import { Accordion } from './Accordion';
import { useCartGiftCard, useGiftCardForm } from './giftCard';
import { GiftCardApplied } from './GiftCardApplied';
import { GiftCardFields } from './GiftCardFields';
import { GiftCardSuccessModal } from './GiftCardSuccessModal';
import { useGiftCardSwitches, useGiftCardTexts } from './giftCardTexts';

/** The gift card in a block of its own, for shops that show no offers beside it. */
export function GiftCardRedeem() {
  const texts = useGiftCardTexts();
  const { activeSectionByRemote } = useGiftCardSwitches();
  const isOnCart = !!useCartGiftCard();
  const form = useGiftCardForm(errorToast, { startsOver: true });
  return (
    <Accordion title={texts.gitVoucherLabel} startsOpen={activeSectionByRemote.includes(0)}>
      {isOnCart ? (
        <GiftCardApplied removeLabel={texts.removeLabeL.toUpperCase()} />
      ) : (
        <GiftCardFields
          {...form}
          labels={{
            check: texts.redeemLabel.toUpperCase(),
            verify: texts.submitLabel.toUpperCase(),
          }}
        />
      )}
      <GiftCardSuccessModal visible={form.isApplied} />
    </Accordion>
  );
}
