import { StyleSheet, View } from 'react-native';

import { ErrorTextMesage, palette, Touchable, VelmoraText } from '#/components';

interface ReasonSelectProps {
  question: string;
  options: string[];
  /** In the order of selection. */
  selected: string[];
  onChange: (selected: string[]) => void;
  errorMessage?: string;
}

/** Multiple-choice reasons for a delivery’s rating. */
export function ReasonSelect({
  question,
  options,
  selected,
  onChange,
  errorMessage,
}: ReasonSelectProps) {
  const toggle = (reason: string) =>
    onChange(
      selected.includes(reason)
        ? selected.filter((each) => each !== reason)
        : [...selected, reason],
    );
  return (
    <View style={styles.reasons}>
      <VelmoraText variant="T14" mediumText center>
        {question}
      </VelmoraText>
      <View style={styles.chips}>
        {options.map((reason) => (
          <Touchable
            key={reason}
            label={reason}
            accessibilityRole="checkbox"
            accessibilityState={{ checked: selected.includes(reason) }}
            onPress={() => toggle(reason)}
            style={[styles.chip, selected.includes(reason) && styles.selected]}
          >
            <VelmoraText variant="T13">{reason}</VelmoraText>
          </Touchable>
        ))}
      </View>
      {errorMessage ? (
        <ErrorTextMesage errorMessage={errorMessage} containerStyle={styles.error} />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  reasons: { gap: 12 },
  error: { alignItems: 'center' },
  chips: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 10 },
  chip: {
    minHeight: 40,
    justifyContent: 'center',
    paddingHorizontal: 14,
    borderWidth: 1,
    borderRadius: 20,
    borderColor: palette.black,
    backgroundColor: palette.white,
  },
  selected: { borderColor: palette.light_green, backgroundColor: palette.green },
});
