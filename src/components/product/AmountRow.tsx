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
  /** What follows the label. */
  children?: ReactNode;
}

/** A row of a summary: what it is for at the start, what it comes to at the end. */
export const AmountRow = ({
  label,
  value,
  variant = 'xxsmall',
  children,
  ...look
}: AmountRowProps) => (
  <View style={styles.row}>
    <View style={styles.label}>
      <VelmoraText variant={variant} {...look}>
        {label}
      </VelmoraText>
      {children}
    </View>
    <VelmoraText variant={variant} {...look} style={styles.value}>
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
  // A deduction begins with its sign in Arabic too.
  value: { writingDirection: 'ltr' },
  label: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
});
