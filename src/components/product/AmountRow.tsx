import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { TextVariant } from '../text/variants';
import { VelmoraText } from '../text/VelmoraText';

interface AmountRowProps {
  label: string;
  value: string;
  variant?: TextVariant;
  mediumText?: boolean;
  color?: string;
  children?: ReactNode;
}

export const AmountRow = ({
  label,
  value,
  variant = 'xxsmall',
  children,
  ...textProps
}: AmountRowProps) => (
  <View style={styles.row}>
    <View style={styles.label}>
      <VelmoraText variant={variant} {...textProps}>
        {label}
      </VelmoraText>
      {children}
    </View>
    <VelmoraText variant={variant} {...textProps} style={styles.value}>
      {value}
    </VelmoraText>
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 4,
  },
  // Keeps the minus sign before the amount in Arabic too.
  value: { writingDirection: 'ltr' },
  label: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
});
