import { StyleSheet, View } from 'react-native';

import { palette, Touchable, VelmoraText } from '#/components';
import { formatDate } from '#/core/format';
import { useAppSelector } from '#/core/store';

interface ChoiceProps {
  label: string;
  isChosen?: boolean;
  onPress?: () => void;
}

/** A time of delivery, one of several. */
export const Choice = ({ label, isChosen = false, onPress }: ChoiceProps) => (
  <Touchable
    label={label}
    accessibilityRole="radio"
    accessibilityState={{ checked: isChosen }}
    onPress={onPress}
    style={[styles.choice, isChosen && styles.chosen]}
  >
    <VelmoraText variant="T12" mediumText color={isChosen ? palette.white : palette.black}>
      {label}
    </VelmoraText>
  </Touchable>
);

interface DayTileProps extends Omit<ChoiceProps, 'label'> {
  day: string;
  /** The day that the delivery has so far; it cannot be chosen. */
  isNow?: boolean;
}

export function DayTile({ day, isNow = false, isChosen = false, onPress }: DayTileProps) {
  const language = useAppSelector((state) => state.auth.language);
  const lines = [formatDate(day, 'weekday', language), formatDate(day, 'monthDate', language)];
  const words = lines.map((line) => (
    <VelmoraText
      key={line}
      variant={isNow ? 'T13' : 'T12'}
      mediumText
      center
      color={isChosen ? palette.white : palette.black}
    >
      {line}
    </VelmoraText>
  ));
  if (isNow) return <View style={[styles.choice, styles.day, styles.now]}>{words}</View>;
  return (
    <Touchable
      label={lines.join(' ')}
      accessibilityRole="radio"
      accessibilityState={{ checked: isChosen }}
      onPress={onPress}
      style={[styles.choice, styles.day, isChosen && styles.chosen]}
    >
      {words}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  choice: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: 10,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: palette.grey_12,
    backgroundColor: palette.grey_10,
  },
  day: { width: 75, minHeight: 50, paddingHorizontal: 0 },
  now: { backgroundColor: '#9ABDFA' },
  chosen: { borderColor: '#2E6FD9', backgroundColor: '#2E6FD9' },
});
