import { StyleSheet, View } from 'react-native';

import { Icon, type IconName, outline, palette, Seperator, VelmoraText } from '#/components';
import { formatEnglishDate, isolateLtr } from '#/core/format';
import type { TovraTransaction } from '#/core/records/tovra';

import { type TovraTexts, useTovraTexts } from './texts';

interface TransactionType {
  icon: IconName;
  label: 'orderPlacedLabel' | 'redeemedLabel' | 'saleReturnLabel';
  sign: '+' | '-';
  color: string;
}

const returned: TransactionType = {
  icon: 'undo',
  label: 'saleReturnLabel',
  sign: '-',
  color: palette.error,
};

const transactionTypes: Record<string, TransactionType> = {
  reward: { icon: 'parcel', label: 'orderPlacedLabel', sign: '+', color: palette.green_3 },
  redeem: { icon: 'gift', label: 'redeemedLabel', sign: '-', color: palette.orange_1 },
};

export function PointsTransaction({
  type = 'return',
  Date,
  Points,
  MerchantName,
}: TovraTransaction) {
  const texts: TovraTexts = useTovraTexts();
  const { icon, label, sign, color } = transactionTypes[type] ?? returned;
  return (
    <View style={styles.card}>
      <View style={styles.row}>
        <Icon name={icon} size={20} />
        <VelmoraText variant="T13" flex>
          {texts[label]} {isolateLtr(formatEnglishDate(Date, 'MMMM DD, YYYY'))}
        </VelmoraText>
        <VelmoraText variant="T15" mediumText color={color}>
          {isolateLtr(`${sign}${Points ?? 0}`)}
        </VelmoraText>
      </View>
      <Seperator />
      <VelmoraText variant="T14" style={styles.merchant}>
        {MerchantName}
      </VelmoraText>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: 10,
    marginHorizontal: 16,
    marginBottom: 12,
    padding: 12,
    ...outline(6),
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  merchant: { textTransform: 'capitalize' },
});
