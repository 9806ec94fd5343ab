import { StyleSheet, View } from 'react-native';

import { Icon, outline, palette, VelmoraText } from '#/components';
import { formatMoney } from '#/core/format';

import { transactionStyles } from './transactionStyles';

interface DebitCreditCardProps {
  type: keyof typeof transactionStyles;
  header: string;
  subHeader: string;
  currency?: string;
  total?: number;
  pending?: number;
}

/** The total of all credits or debits, with the pending amount below. */
export function DebitCreditCard(props: DebitCreditCardProps) {
  const { type, header, subHeader, currency, total, pending } = props;
  const { icon, color } = transactionStyles[type];
  return (
    <View style={styles.card}>
      <View style={styles.background} />
      <View style={styles.row}>
        <VelmoraText variant="T14" mediumText style={styles.label}>
          {header}
        </VelmoraText>
        <View style={styles.total}>
          <Icon name={icon} size={16} color={color} weight={2.4} />
          <VelmoraText variant="T16" bold color={color}>
            {formatMoney(currency, total)}
          </VelmoraText>
        </View>
      </View>
      <View style={styles.row}>
        <VelmoraText variant="T12" color={palette.grey_7} style={styles.label}>
          {subHeader}
        </VelmoraText>
        <VelmoraText variant="T12" color={palette.grey_7}>
          {formatMoney(currency, pending)}
        </VelmoraText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { justifyContent: 'center', gap: 4, padding: 12, overflow: 'hidden', ...outline(8) },
  // A shape behind the labels.
  background: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    start: 0,
    width: '50%',
    borderBottomEndRadius: 40,
    backgroundColor: palette.grey,
  },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  label: { flex: 1, minWidth: 80 },
  total: { flexDirection: 'row', alignItems: 'center', gap: 6 },
});
