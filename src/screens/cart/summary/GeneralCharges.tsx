import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { palette, VelmoraText } from '#/components';
import { money } from '#/core/format';

interface GeneralChargesProps {
  label: string;
  amount?: number | string | null;
  currency?: string | null;
  /** What was paid already or saved, in place of what it costs. */
  type?: 'redeem';
}

/** One amount of the order; nothing where there is none. */
export function GeneralCharges({ label, amount, currency, type }: GeneralChargesProps) {
  const value = Number(amount);
  if (!value) return null;
  const isDeduction = type === 'redeem';
  const text = money(currency, isDeduction ? Math.abs(value) : value);
  return (
    <ChargeRow
      label={label}
      amount={isDeduction ? `- ${text}` : text}
      color={isDeduction ? palette.green_4 : palette.black}
    />
  );
}

interface ChargeRowProps {
  label: string;
  amount: string;
  color?: string;
  children?: ReactNode;
}

/** A label with what belongs to it at the start, an amount at the end. */
export const ChargeRow = ({ label, amount, color, children }: ChargeRowProps) => (
  <View style={styles.row}>
    <View style={styles.label}>
      <VelmoraText variant="T13" color={color}>
        {label}
      </VelmoraText>
      {children}
    </View>
    <VelmoraText variant="T13" color={color}>
      {amount}
    </VelmoraText>
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 5,
  },
  label: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
});
