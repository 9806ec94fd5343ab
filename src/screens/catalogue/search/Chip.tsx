import { StyleSheet, type ViewStyle } from 'react-native';

import { Icon, type IconName, palette, Touchable, VelmoraText } from '#/components';

interface ChipProps {
  label: string;
  icon?: IconName;
  onPress: () => void;
}

export const Chip = ({ label, icon, onPress }: ChipProps) => (
  <Touchable label={label} onPress={onPress} hitSlop={4} style={styles.chip}>
    {icon && <Icon name={icon} size={14} />}
    <VelmoraText variant="T12" style={styles.label}>
      {label}
    </VelmoraText>
  </Touchable>
);

export const chipRow: ViewStyle = { flexDirection: 'row', flexWrap: 'wrap', gap: 10, padding: 16 };

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: 36,
    maxWidth: '100%',
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 18,
    borderColor: palette.grey_9,
  },
  label: { flexShrink: 1 },
});
