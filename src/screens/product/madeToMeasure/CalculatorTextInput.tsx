import { StyleSheet, View } from 'react-native';

import { ErrorTextMesage, palette, BaseTextInput, VelmoraText } from '#/components';

import { sanitizeDecimal } from './parseNumber';

interface CalculatorTextInputProps {
  header: string;
  value: string;
  onChangeText: (number: string) => void;
  unit?: string;
  error?: string;
}

/** A decimal input with an optional unit. Anything that isn’t a number is ignored. */
export const CalculatorTextInput = (props: CalculatorTextInputProps) => (
  <View style={styles.field}>
    <VelmoraText variant="T13" mediumText>
      {props.header}
    </VelmoraText>
    <View style={styles.box}>
      <BaseTextInput
        accessibilityLabel={props.header}
        errorMessage={props.error}
        keyboardType="decimal-pad"
        value={props.value}
        onChangeText={(text) => {
          const number = sanitizeDecimal(text);
          if (number !== undefined) props.onChangeText(number);
        }}
        style={styles.input}
      />
      {props.unit ? (
        <View style={styles.unit}>
          <VelmoraText variant="T13" color={palette.grey_7}>
            {props.unit}
          </VelmoraText>
        </View>
      ) : null}
    </View>
    {props.error ? <ErrorTextMesage errorMessage={props.error} /> : null}
  </View>
);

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
