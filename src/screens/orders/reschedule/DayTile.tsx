import { StyleSheet, View } from 'react-native';

import { ChoiceChip, palette, VelmoraText } from '#/components';
import { formatDate } from '#/core/format';
import { useAppSelector } from '#/core/store';

interface DayTileProps {
  day: string;
  /** The currently scheduled day, which can’t be selected. */
  isCurrent?: boolean;
  isSelected?: boolean;
  onPress?: () => void;
}

export function DayTile({ day, isCurrent = false, isSelected = false, onPress }: DayTileProps) {
  const language = useAppSelector((state) => state.auth.language);
  const lines = [formatDate(day, 'weekday', language), formatDate(day, 'monthDate', language)];
  const content = lines.map((line) => (
    <VelmoraText
      key={line}
      variant={isCurrent ? 'T13' : 'T12'}
      mediumText
      center
      color={isSelected ? palette.white : palette.black}
    >
      {line}
    </VelmoraText>
  ));
  if (isCurrent) return <View style={[styles.day, styles.current]}>{content}</View>;
  return (
    <ChoiceChip
      label={lines.join(' ')}
      isSelected={isSelected}
      onPress={onPress}
      style={styles.day}
    >
      {content}
    </ChoiceChip>
  );
}

const styles = StyleSheet.create({
  day: { width: 75, minHeight: 50, paddingHorizontal: 0 },
  current: {
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 4,
    borderColor: palette.grey_12,
    backgroundColor: '#9ABDFA',
  },
});
