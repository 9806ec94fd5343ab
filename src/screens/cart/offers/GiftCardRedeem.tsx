import { errorToast } from '#/core/report';

import { Accordion } from './Accordion';
import { useCartGiftCard, useGiftCardForm } from './giftCard';
import { GiftCardApplied } from './GiftCardApplied';
import { GiftCardFields } from './GiftCardFields';
import { GiftCardSuccessModal } from './GiftCardSuccessModal';
import { useGiftCardConfig, useGiftCardTexts } from './giftCardTexts';

/** The gift card in a block of its own, for shops that show no offers beside it. */
export function GiftCardRedeem() {
  const texts = useGiftCardTexts();
  const { activeSectionByRemote } = useGiftCardConfig();
  const isOnCart = !!useCartGiftCard();
  const form = useGiftCardForm(errorToast, { resetOnWrongPin: true });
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
