import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { VelmoraText } from '../text/VelmoraText';
import { palette } from '../theme/palette';
import { AmountRow } from './AmountRow';

interface SummaryRow {
  label: string;
  value: string;
  /** Paid with a gift card, points or the wallet. */
  isRedeemed?: boolean;
}

interface PriceBreakdownProps {
  title: string;
  /** Rows without a value are skipped. */
  rows: (SummaryRow | false | null | undefined)[];
  total: SummaryRow;
  /** Shown in brackets below the total. */
  note?: string;
  /** Additional rows, before the total. */
  children?: ReactNode;
}

/** An order summary: labelled amounts and their total. */
export const PriceBreakdown = ({ title, rows, total, note, children }: PriceBreakdownProps) => (
  <View style={styles.rows}>
    <VelmoraText variant="small" mediumText accessibilityRole="header">
      {title}
    </VelmoraText>
    {rows.map(
      (row, index) =>
        !!row &&
        !!row.value && (
          <AmountRow
            key={index}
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
