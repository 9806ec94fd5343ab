import { StyleSheet, View } from 'react-native';

import { ControlLabel, Field, MainButton, outline, Toggle, VelmoraText } from '#/components';
import type { ProductDetail } from '#/core/records/catalogue';

import { DeliveryTime } from './DeliveryTime';
import { Step } from './Step';
import { SummaryCard } from './SummaryCard';
import { useGiftCardTexts } from './texts';
import type { GiftCardPurchase } from './useGiftCardPurchase';

interface RecipientStepProps {
  gift: GiftCardPurchase;
  product: ProductDetail;
}

export function RecipientStep({ gift, product }: RecipientStepProps) {
  const { recipientDetails } = useGiftCardTexts();
  const { form, isConfirmed, edit } = gift.recipient;
  const isOpen = !!gift.cardType;
  return (
    <Step title={recipientDetails} isActive={isOpen}>
      {isOpen &&
        (isConfirmed ? (
          <SummaryCard gift={gift} product={product} person={form.values} onEdit={edit} />
        ) : (
          <RecipientForm {...gift.recipient} />
        ))}
    </Step>
  );
}

function RecipientForm({ form }: GiftCardPurchase['recipient']) {
  const texts = useGiftCardTexts();
  const { shouldNotifyBySms } = form.values;
  const toggleSms = () => form.change({ shouldNotifyBySms: !shouldNotifyBySms });
  return (
    <>
      <VelmoraText variant="T13">{texts.howYouWantToSendTheGiftCard}</VelmoraText>
      <View style={styles.box}>
        <VelmoraText variant="T13" mediumText>
          {texts.addTheRecipientDetails}
        </VelmoraText>
        <Field {...form.field('name')} placeholder={texts.nameLabel} autoCapitalize="none" />
        <Field
          {...form.field('email')}
          placeholder={texts.email}
          autoCapitalize="none"
          keyboardType="email-address"
        />
        <View style={styles.sms}>
          <ControlLabel variant="T13" flex onPress={toggleSms}>
            {texts.doYouAlsoWantToSendGiftCardThroughSMS}
          </ControlLabel>
          <Toggle
            label={texts.doYouAlsoWantToSendGiftCardThroughSMS}
            currentState={shouldNotifyBySms}
            onPress={toggleSms}
          />
        </View>
        {shouldNotifyBySms && (
          <Field {...form.field('mobile')} placeholder={texts.mobile} keyboardType="numeric" />
        )}
        <Field
          {...form.field('note')}
          placeholder={texts.writeNote}
          multiline
          containerStyle={styles.note}
        />
        <DeliveryTime form={form} />
      </View>
      <MainButton label={texts.continueLabel} onPress={form.submit} />
    </>
  );
}

const styles = StyleSheet.create({
  box: { gap: 12, padding: 12, ...outline() },
  sms: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44 },
  note: { height: 96 },
});
