import { StyleSheet, View } from 'react-native';

import { palette, VelmoraText } from '#/components';
import { formatMoney } from '#/core/format';
import { useAppSelector } from '#/core/store';

import { getLinePrice, formatOffPercentage } from './amounts';
import { PriceRow } from './PriceRow';
import type { CartRow } from './rows';
import { useLineTexts } from './settings';
import { useGiftBadge } from './useGiftBadge';

interface LinePriceProps {
  row: Pick<CartRow, 'line' | 'type'>;
}

/** "33% OFF - You saved AED 333" */
export function SavingsLabel({ row }: LinePriceProps) {
  const texts = useLineTexts();
  const currency = useAppSelector((state) => state.cart.cartData.countryInfo?.currency);
  const amounts = getLinePrice(row.line, row.type);
  if (!(amounts.saving > 0)) return null;
  return (
    <VelmoraText variant="T12" mediumText color={palette.green_4}>
      {formatOffPercentage(texts.offPercentage || '{percentage}% OFF - ', amounts)}
      <VelmoraText variant="T12" mediumText color={palette.green_3}>
        {texts.saved_label.trimEnd()}
      </VelmoraText>
      {` ${formatMoney(currency, amounts.saving)}`}
    </VelmoraText>
  );
}

export function LinePrice({ row, freeLabel }: LinePriceProps & { freeLabel?: string }) {
  const { free, plus } = useLineTexts();
  const { hasBadge, hasPrice } = useGiftBadge(row);
  const amounts = getLinePrice(row.line, row.type);
  const isFree = row.line.product?.cart?.isFreeItem || hasBadge;
  if (!isFree || hasPrice) return <PriceRow {...amounts} />;
  return (
    <View style={styles.free}>
      <VelmoraText variant="T14" bold color="#D02E27">
        {freeLabel ?? free}
      </VelmoraText>
      {row.type === 'freebie' && amounts.now > 0 && (
        <VelmoraText variant="T14" bold>
          {plus}
        </VelmoraText>
      )}
      <PriceRow {...amounts} />
    </View>
  );
}

const styles = StyleSheet.create({
  free: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 6 },
});
