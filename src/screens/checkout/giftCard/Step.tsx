import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { palette, VelmoraText } from '#/components';

interface StepProps {
  title: string;
  /** Highlights a step once it can be filled in. */
  isActive?: boolean;
  children?: ReactNode;
}

export const Step = ({ title, isActive = true, children }: StepProps) => (
  <View style={styles.step}>
    <View style={styles.header}>
      <View style={[styles.mark, isActive && styles.active]} />
      <VelmoraText variant="T15" bold flex accessibilityRole="header">
        {title}
      </VelmoraText>
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({
  step: { gap: 14, padding: 16, borderBottomWidth: 8, borderColor: palette.grey_10 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  mark: { width: 14, height: 14, borderWidth: 4, borderRadius: 7, borderColor: palette.grey_3 },
  active: { borderColor: palette.green_4 },
});
