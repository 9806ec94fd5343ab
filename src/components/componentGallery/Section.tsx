import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { VelmoraText } from '..';

export const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.section}>
    <VelmoraText variant="T12" color="#989898" accessibilityRole="header">
      {title}
    </VelmoraText>
    {children}
  </View>
);

const styles = StyleSheet.create({
  section: { padding: 15, gap: 10 },
});
