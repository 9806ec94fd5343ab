import { StyleSheet, View } from 'react-native';

import { Icon, outline, palette, VelmoraText } from '#/components';
import { money } from '#/core/format';

import { modes } from './modes';

interface DebitCreditCardProps {
  type: keyof typeof modes;
  header: string;
  subHeader: string;
  currency?: string;
  total?: number;
  pending?: number;
}

/** All that came in, or went out, and below it what is not settled yet. */
export function DebitCreditCard(props: DebitCreditCardProps) {
  const { type, header, subHeader, currency, total, pending } = props;
  const { icon, color } = modes[type];
  return (
    <View style={styles.card}>
      <View style={styles.ground} />
      <View style={styles.line}>
        <VelmoraText variant="T14" mediumText style={styles.label}>
          {header}
        </VelmoraText>
        <View style={styles.total}>
          <Icon name={icon} size={16} color={color} weight={2.4} />
          <VelmoraText variant="T16" bold color={color}>
            {money(currency, total)}
          </VelmoraText>
        </View>
      </View>
      <View style={styles.line}>
        <VelmoraText variant="T12" color={palette.grey_7} style={styles.label}>
          {subHeader}
        </VelmoraText>
        <VelmoraText variant="T12" color={palette.grey_7}>
          {money(currency, pending)}
        </VelmoraText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { justifyContent: 'center', gap: 4, padding: 12, overflow: 'hidden', ...outline(8) },
  // Behind the labels.
  ground: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    start: 0,
    width: '50%',
    borderBottomEndRadius: 40,
    backgroundColor: palette.grey,
  },
  line: { flexDirection: 'row', alignItems: 'center' },
  label: { flex: 1 },
  total: { flexDirection: 'row', alignItems: 'center', gap: 6 },
});
