import { type ComponentProps } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';

import { Field } from '#/components';
import { ShowCardIcon } from '#/components/icon/ShowCardIcon';

import {
  formatCardNumber,
  formatExpiry,
  getCardBrand,
  getCvcLength,
  getDigits,
} from './cardFormat';
import { useCardTexts } from './texts';
import type { CardForm } from './useCardForm';

export function CardFields({ form }: { form: CardForm }) {
  const texts = useCardTexts();
  const { number } = form.values;
  return (
    <View style={styles.fields}>
      <View>
        <CardField
          {...form.field('number', formatCardNumber)}
          placeholder={texts.CardNumber}
          autoComplete="cc-number"
          textContentType="creditCardNumber"
        />
        <View pointerEvents="none" style={styles.brand}>
          <ShowCardIcon iconType={getCardBrand(number)} />
        </View>
      </View>
      <View style={styles.row}>
        <CardField
          {...form.field('expiry', formatExpiry)}
          placeholder={texts.ExpiryDate}
          autoComplete="cc-exp"
          textContentType="creditCardExpiration"
          style={styles.half}
        />
        <CardField
          {...form.field('cvc', getDigits)}
          maxLength={getCvcLength(number) ?? 4}
          placeholder={texts.CVV}
          autoComplete="cc-csc"
          textContentType="creditCardSecurityCode"
          isSecureText
          // The keyboard must not place the order.
          returnKeyType="done"
          onSubmitEditing={Keyboard.dismiss}
          style={styles.half}
        />
      </View>
    </View>
  );
}

const CardField = (props: ComponentProps<typeof Field>) => (
  <Field keyboardType="number-pad" returnKeyType="next" {...props} />
);

const styles = StyleSheet.create({
  fields: { gap: 12 },
  row: { flexDirection: 'row', gap: 12 },
  half: { flex: 1 },
  brand: { position: 'absolute', top: 13, end: 12 },
});
