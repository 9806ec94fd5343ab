import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { VelmoraText } from '../text/VelmoraText';
import { palette } from '../theme/palette';
import { AmountRow } from './AmountRow';

interface SummaryRow {
  label: string;
  value: string;
  /** Paid already, by a gift card, points or the wallet. */
  isRedeemed?: boolean;
}

interface PriceBreakdownProps {
  title: string;
  /** Rows without a value are left out. */
  rows: (SummaryRow | false | null | undefined)[];
  total: SummaryRow;
  /** Stands in brackets under the total. */
  note?: string;
  /** Further rows, before the total. */
  children?: ReactNode;
}

/** What goods cost: the sums with their labels, and what they come to. */
export const PriceBreakdown = ({ title, rows, total, note, children }: PriceBreakdownProps) => (
  <View style={styles.rows}>
    <VelmoraText variant="small" mediumText accessibilityRole="header">
      {title}
    </VelmoraText>
    {rows.map(
      (row, place) =>
        !!row &&
        !!row.value && (
          <AmountRow
            key={place}
            label={row.label}
            value={row.value}
            color={row.isRedeemed ? palette.green_4 : undefined}
          />
        ),
    )}
    {children}
    <AmountRow label={total.label} value={total.value} variant="base" mediumText />
    {note ? (
      <VelmoraText variant="T10" color={palette.grey_4}>
        {`(${note})`}
      </VelmoraText>
    ) : null}
  </View>
);

const styles = StyleSheet.create({ rows: { gap: 8 } });
