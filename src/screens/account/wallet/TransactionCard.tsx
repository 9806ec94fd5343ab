import { StyleSheet, View } from 'react-native';

import { AmountRow, Icon, outline, palette, Seperator, VelmoraText } from '#/components';
import { formatEnglishDate, isolateLtr, formatMoney } from '#/core/format';

import { transactionStyles } from './transactionStyles';
import { useWalletTexts } from './texts';

interface TransactionCardProps {
  mode?: string;
  transactionDate?: string;
  expiryDate?: string;
  transactionNo?: string | null;
  amount?: number | string;
  currency?: string;
  title?: string;
  balance?: number | string;
  status?: string;
}

export function TransactionCard({
  mode = '',
  transactionDate = '',
  expiryDate = '',
  transactionNo,
  amount,
  currency = '',
  title = '',
  balance = '',
  status = '',
}: TransactionCardProps) {
  const texts = useWalletTexts();
  const { icon, color } = transactionStyles[mode as keyof typeof transactionStyles] ?? {};
  const statusLabels: Partial<Record<string, string>> = {
    pending: texts.t_pending,
    hold: texts.t_hold,
  };
  const formattedExpiryDate = formatEnglishDate(expiryDate, 'ddd DD MMM YYYY');
  return (
    <View style={styles.card}>
      <View style={styles.row}>
        {icon && <Icon name={icon} size={18} color={color} weight={2.4} />}
        <VelmoraText variant="T14" mediumText flex>
          {title}
        </VelmoraText>
        <VelmoraText variant="T14" bold color={color ?? palette.black_3}>
          {formatSignedAmount({ mode, currency, amount })}
        </VelmoraText>
      </View>
      <View style={styles.row}>
        <VelmoraText variant="T11" color={palette.grey_7} flex>
          {formatEnglishDate(transactionDate, 'MMM DD, YYYY')}
        </VelmoraText>
        <VelmoraText variant="T12" color={ORANGE}>
          {statusLabels[status]}
        </VelmoraText>
      </View>
      {balance ? (
        <AmountRow label={texts.availableBalance} value={formatMoney(currency, balance)} />
      ) : null}
      <Seperator />
      <VelmoraText variant="T12">{`${texts.t_ref}: ${isolateLtr(transactionNo ?? '')}`}</VelmoraText>
      {formattedExpiryDate ? (
        <VelmoraText variant="T12" color={AMBER}>
          {`${texts.expireOn} ${isolateLtr(formattedExpiryDate)}`}
        </VelmoraText>
      ) : null}
    </View>
  );
}

/** "- AED 150", whether the service returns 150 or -150: the mode determines the sign. */
function formatSignedAmount({
  mode,
  currency,
  amount,
}: Pick<TransactionCardProps, 'mode' | 'currency' | 'amount'>) {
  if (amount === undefined || amount === null) return '';
  const { sign } = transactionStyles[mode as keyof typeof transactionStyles] ?? {};
  if (!sign) return formatMoney(currency, amount);
  return isolateLtr(`${sign}\u00a0${formatMoney(currency, String(amount).replace(/[+-]/g, ''))}`);
}

// Dark enough for text on white.
const ORANGE = '#B84A00';
const AMBER = '#8A5A00';

const styles = StyleSheet.create({
  card: {
    gap: 6,
    marginHorizontal: 16,
    marginBottom: 12,
    padding: 12,
    ...outline(8),
    backgroundColor: palette.white,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});
