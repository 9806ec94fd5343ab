import { StyleSheet, View } from 'react-native';

import { Choice, palette, VelmoraText } from '#/components';
import { formatDate } from '#/core/format';
import { useAppSelector } from '#/core/store';

interface DayTileProps {
  day: string;
  /** The day that the delivery has so far; it cannot be chosen. */
  isNow?: boolean;
  isChosen?: boolean;
  onPress?: () => void;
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
  if (isNow) return <View style={[styles.day, styles.now]}>{words}</View>;
  return (
    <Choice label={lines.join(' ')} isChosen={isChosen} onPress={onPress} style={styles.day}>
      {words}
    </Choice>
  );
}

const styles = StyleSheet.create({
  day: { width: 75, minHeight: 50, paddingHorizontal: 0 },
  now: {
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 4,
    borderColor: palette.grey_12,
    backgroundColor: '#9ABDFA',
  },
});
