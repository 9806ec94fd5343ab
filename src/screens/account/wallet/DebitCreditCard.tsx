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
      <View style={[styles.half, styles.labels]}>
        <VelmoraText variant="T14" mediumText>
          {header}
        </VelmoraText>
        <VelmoraText variant="T12" color={palette.grey_7}>
          {subHeader}
        </VelmoraText>
      </View>
      <View style={[styles.half, styles.amounts]}>
        <View style={styles.total}>
          <Icon name={icon} size={16} color={color} weight={2.4} />
          <VelmoraText variant="T16" bold color={color}>
            {money(currency, total)}
          </VelmoraText>
        </View>
        <VelmoraText variant="T12" color={palette.grey_7}>
          {money(currency, pending)}
        </VelmoraText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    overflow: 'hidden',
    ...outline(8),
  },
  half: { flexGrow: 1, flexBasis: 0, justifyContent: 'center', gap: 4, padding: 12 },
  labels: { borderBottomEndRadius: 40, backgroundColor: palette.grey },
  amounts: { alignItems: 'flex-end' },
  total: { flexDirection: 'row', alignItems: 'center', gap: 6 },
});
