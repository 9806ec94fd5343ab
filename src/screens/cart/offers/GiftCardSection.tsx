import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ErrorTextMesage, useLanguage } from '#/components';
import { getGenericErrorText } from '#/core/constants/errors';

import { useCartGiftCard, useGiftCardForm } from './giftCard';
import { GiftCardApplied } from './GiftCardApplied';
import { GiftCardFields } from './GiftCardFields';
import { GiftCardSuccessModal } from './GiftCardSuccessModal';
import { useGiftCardTexts } from './giftCardTexts';

/** The gift card on the cart, or the fields to apply one. */
export function GiftCardSection() {
  const { redeemLabel, verifyLabel } = useGiftCardTexts();
  const language = useLanguage();
  const isOnCart = !!useCartGiftCard();
  const [error, setError] = useState('');
  const form = useGiftCardForm((message) => setError(message || getGenericErrorText(language)));
  /** Clears the error on input, and when the card is submitted again. */
  const withErrorReset =
    <Args extends unknown[]>(handler: (...args: Args) => void) =>
    (...args: Args) => {
      setError('');
      handler(...args);
    };
  return (
    <View style={styles.section}>
      {isOnCart ? (
        <GiftCardApplied />
      ) : (
        <GiftCardFields
          {...form}
          setNumber={withErrorReset(form.setNumber)}
          setPin={withErrorReset(form.setPin)}
          check={withErrorReset(form.check)}
          verify={withErrorReset(form.verify)}
          labels={{ check: redeemLabel, verify: verifyLabel }}
        />
      )}
      {error ? <ErrorTextMesage errorMessage={error} /> : null}
      <GiftCardSuccessModal visible={form.isApplied} />
    </View>
  );
}

const styles = StyleSheet.create({ section: { gap: 8, paddingVertical: 14 } });
