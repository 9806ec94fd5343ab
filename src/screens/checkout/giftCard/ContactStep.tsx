import { StyleSheet } from 'react-native';

import { Field, MainButton, NameFields, inputPresets, TextLink } from '#/components';
import type { ProductDetail } from '#/core/records/catalogue';

import { Step } from './Step';
import { SummaryCard } from './SummaryCard';
import { useGiftCardTexts } from './texts';
import type { GiftCardPurchase } from './useGiftCardPurchase';

interface ContactStepProps {
  gift: GiftCardPurchase;
  product: ProductDetail;
}

/** The buyer’s contact details. If the card is for the buyer, it’s sent there. */
export function ContactStep({ gift, product }: ContactStepProps) {
  const { yourContactDetails } = useGiftCardTexts();
  const { firstName, lastName, email, mobile } = gift.contact.form.values;
  const isComplete = firstName && lastName && email && mobile;
  const buyer = { name: `${firstName} ${lastName}`, email, mobile };
  return (
    <Step title={yourContactDetails} isActive={gift.isContactOpen}>
      {gift.isContactOpen && (
        <>
          <ContactForm {...gift.contact} />
          {!gift.isForFriend && isComplete && (
            <SummaryCard gift={gift} product={product} person={buyer} />
          )}
          <ContactButton {...gift.contact} />
        </>
      )}
    </Step>
  );
}

function ContactForm({ form, isGuest, isConfirmed }: GiftCardPurchase['contact']) {
  const texts = useGiftCardTexts();
  const locked = isConfirmed && { editable: false };
  return (
    <>
      <NameFields
        field={form.field}
        firstName={texts.firstName}
        lastName={texts.lastName}
        autoCapitalize="none"
        {...locked}
      />
      <Field
        {...form.field('email')}
        {...locked}
        {...(!isGuest && { editable: false })}
        {...inputPresets.email}
        placeholder={texts.email}
      />
      <Field
        {...form.field('mobile')}
        {...locked}
        {...inputPresets.mobile}
        placeholder={texts.mobile}
      />
    </>
  );
}

function ContactButton({ form, isConfirmed, edit }: GiftCardPurchase['contact']) {
  const texts = useGiftCardTexts();
  return isConfirmed ? (
    <TextLink label={texts.edit} onPress={edit} variant="T13" style={styles.edit} />
  ) : (
    <MainButton label={texts.continueLabel} onPress={form.submit} />
  );
}

const styles = StyleSheet.create({
  edit: { alignSelf: 'flex-start' },
});
