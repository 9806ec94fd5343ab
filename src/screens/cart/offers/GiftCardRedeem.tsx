import { errorToast } from '#/core/report';

import { Accordion } from './Accordion';
import { useCartGiftCard, useGiftCardForm } from './giftCard';
import { GiftCardApplied } from './GiftCardApplied';
import { GiftCardFields } from './GiftCardFields';
import { GiftCardSuccessModal } from './GiftCardSuccessModal';
import { useGiftCardConfig, useGiftCardTexts } from './giftCardTexts';

/** A separate gift card section, for countries where the offers sheet is turned off. */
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
