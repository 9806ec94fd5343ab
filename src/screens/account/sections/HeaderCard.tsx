import { StyleSheet } from 'react-native';

import { VelmoraText } from '#/components';

export const HeaderCard = ({ label }: { label: string }) =>
  label ? (
    <VelmoraText variant="T16" mediumText accessibilityRole="header" style={styles.title}>
      {label}
    </VelmoraText>
  ) : null;

const styles = StyleSheet.create({
  title: { paddingHorizontal: 16, paddingTop: 18, paddingBottom: 6 },
});
