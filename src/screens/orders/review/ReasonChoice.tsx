import { StyleSheet, View } from 'react-native';

import { ErrorTextMesage, palette, Touchable, VelmoraText } from '#/components';

interface ReasonChoiceProps {
  question: string;
  options: string[];
  /** In the order in which they were chosen. */
  chosen: string[];
  onChange: (chosen: string[]) => void;
  errorMessage?: string;
}

/** Why a delivery got its stars; several reasons can be chosen. */
export function ReasonChoice({
  question,
  options,
  chosen,
  onChange,
  errorMessage,
}: ReasonChoiceProps) {
  const toggle = (reason: string) =>
    onChange(
      chosen.includes(reason) ? chosen.filter((each) => each !== reason) : [...chosen, reason],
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
            accessibilityState={{ checked: chosen.includes(reason) }}
            onPress={() => toggle(reason)}
            style={[styles.chip, chosen.includes(reason) && styles.chosen]}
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
  chosen: { borderColor: palette.light_green, backgroundColor: palette.green },
});
