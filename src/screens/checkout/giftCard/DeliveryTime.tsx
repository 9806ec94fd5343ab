import { StyleSheet, View } from 'react-native';

import { ChoiceChip, ErrorTextMesage, Icon, palette, useLanguage, VelmoraText } from '#/components';
import { DateTimeInput } from '#/platform/dateTime';

import { formatLongDateTime } from './SummaryCard';
import { useGiftCardTexts } from './texts';
import type { GiftCardPurchase } from './useGiftCardPurchase';

const buttonTexts = {
  en: { done: 'Done', cancel: 'Cancel' },
  ar: { done: 'تم', cancel: 'إلغاء' },
};

/** Sends the card immediately or at a scheduled time. */
export function DeliveryTime({ form }: Pick<GiftCardPurchase['recipient'], 'form'>) {
  const texts = useGiftCardTexts();
  const buttonLabels = buttonTexts[useLanguage()];
  const { isScheduled, deliverAt } = form.values;
  const { errorMessage } = form.field('deliverAt');
  const setScheduled = (scheduled: boolean) =>
    form.change({ isScheduled: scheduled, deliverAt: '' });
  return (
    <>
      <VelmoraText variant="T13">{texts.whenYouWantToDeliver}</VelmoraText>
      <View
        accessibilityRole="radiogroup"
        accessibilityLabel={texts.whenYouWantToDeliver}
        style={styles.options}
      >
        <ChoiceChip
          label={texts.immediately}
          isSelected={!isScheduled}
          onPress={() => setScheduled(false)}
          style={styles.option}
        />
        <ChoiceChip
          label={texts.schedule}
          isSelected={isScheduled}
          onPress={() => setScheduled(true)}
          style={styles.option}
        />
      </View>
      {isScheduled && (
        <View>
          <VelmoraText variant="T13" marginBottom={8}>
            {texts.chooseADateAndTime}
          </VelmoraText>
          <DateTimeInput
            label={texts.chooseADateAndTime}
            value={deliverAt ? new Date(deliverAt) : undefined}
            onPick={(date) => form.change({ deliverAt: date.toISOString() })}
            buttonLabels={buttonLabels}
            style={[styles.date, !!errorMessage && styles.invalid]}
          >
            <VelmoraText variant="T13" flex color={deliverAt ? palette.black : palette.grey_8}>
              {formatLongDateTime(deliverAt) || 'MM/DD/YYYY, hh:mm'}
            </VelmoraText>
            <Icon name="calendar" size={18} />
          </DateTimeInput>
          {errorMessage && <ErrorTextMesage errorMessage={errorMessage} />}
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  options: { flexDirection: 'row', gap: 8 },
  option: { flex: 1 },
  date: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 48,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: palette.grey_9,
  },
  invalid: { borderColor: palette.error },
});
