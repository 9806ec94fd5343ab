import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ErrorTextMesage, palette, BaseTextInput, VelmoraText } from '#/components';

import { roundUp, sanitizeDecimal } from './parseNumber';

interface CalculatorTextInputProps {
  header: string;
  value: string;
  onChangeText: (number: string) => void;
  /** Rounds up to a whole number. The text stays as typed until the field loses focus. */
  isWhole?: boolean;
  unit?: string;
  error?: string;
}

/** A decimal input with an optional unit. Anything that isn’t a number is ignored. */
export function CalculatorTextInput(props: CalculatorTextInputProps) {
  const { header, value, onChangeText, isWhole = false, unit, error } = props;
  const [typed, setTyped] = useState('');
  const isTyped = isWhole && roundUp(typed) === value;
  return (
    <View style={styles.field}>
      <VelmoraText variant="T13" mediumText>
        {header}
      </VelmoraText>
      <View style={styles.box}>
        <BaseTextInput
          accessibilityLabel={header}
          errorMessage={error}
          keyboardType="decimal-pad"
          returnKeyType="done"
          value={isTyped ? typed : value}
          onChangeText={(text) => {
            const number = sanitizeDecimal(text);
            if (number === undefined) return;
            setTyped(number);
            onChangeText(isWhole ? roundUp(number) : number);
          }}
          onBlur={() => setTyped('')}
          style={styles.input}
        />
        {unit ? (
          <View style={styles.unit}>
            <VelmoraText variant="T13" color={palette.grey_7}>
              {unit}
            </VelmoraText>
          </View>
        ) : null}
      </View>
      {error ? <ErrorTextMesage errorMessage={error} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  field: { flex: 1, gap: 6 },
  box: {
    flexDirection: 'row',
    height: 44,
    borderWidth: 1,
    borderColor: palette.grey_11,
    borderRadius: 4,
    backgroundColor: palette.white,
    overflow: 'hidden',
  },
  input: { flex: 1, minWidth: 0, paddingHorizontal: 10 },
  unit: { justifyContent: 'center', paddingHorizontal: 10, backgroundColor: palette.grey },
});
