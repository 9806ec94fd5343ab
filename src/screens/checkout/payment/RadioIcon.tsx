import { StyleSheet, View } from 'react-native';

import { palette } from '#/components';

export const RadioIcon = ({ isSelected }: { isSelected: boolean }) => (
  <View style={[styles.radio, isSelected && styles.selected]}>
    {isSelected && <View style={styles.mark} />}
  </View>
);

const styles = StyleSheet.create({
  radio: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderRadius: 10,
    borderColor: palette.grey_4,
  },
  selected: { borderColor: palette.green_4 },
  mark: { width: 10, height: 10, borderRadius: 5, backgroundColor: palette.green_4 },
});
