import { StyleSheet, View } from 'react-native';

import { VelmoraText, type VelmoraTextProps, palette } from '#/components';
import { money } from '#/core/format';

interface PriceLineProps {
  nowPrice?: number | null;
  wasPrice?: number | null;
  currency?: string | null;
  /** What the price is for, where it is not the piece: "m²". */
  unit?: string;
  nowPriceSizeVariant?: VelmoraTextProps['variant'];
  wasPriceSizVariant?: VelmoraTextProps['variant'];
}

/** The price to pay; before a reduction the regular one, struck through. */
export function PriceLine({
  nowPrice,
  wasPrice,
  currency,
  unit,
  nowPriceSizeVariant = 'T18',
  wasPriceSizVariant = 'T16',
}: PriceLineProps) {
  const isReduced = (wasPrice ?? 0) > (nowPrice ?? 0);
  return (
    <View style={styles.line}>
      <VelmoraText variant={nowPriceSizeVariant} mediumText color={palette.red_2}>
        {priceText(nowPrice, currency, unit)}
      </VelmoraText>
      {isReduced && (
        <VelmoraText variant={wasPriceSizVariant} strike color={palette.grey_4}>
          {priceText(wasPrice, currency, unit)}
        </VelmoraText>
      )}
    </View>
  );
}

/** "AED 1,299", or "AED 45.50/m²", to the coin that will be charged. */
export const priceText = (amount?: number | null, currency?: string | null, unit?: string) =>
  money(currency, amount ?? 0) + (unit ? `/${unit}` : '');

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 8 },
});
