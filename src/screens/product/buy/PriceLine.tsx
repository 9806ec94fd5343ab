import { StyleSheet, View } from 'react-native';

import { OriginalPrice, palette, VelmoraText, type VelmoraTextProps } from '#/components';
import { formatMoney, type Price } from '#/core/format';

interface PriceLineProps {
  price: Price;
  /** The unit of the price for products that aren’t sold by the item, such as "m²". */
  unit?: string;
  nowPriceSizeVariant?: VelmoraTextProps['variant'];
  wasPriceSizVariant?: VelmoraTextProps['variant'];
}

export const PriceLine = ({
  price: { now, was, saving, currency },
  unit,
  nowPriceSizeVariant = 'T18',
  wasPriceSizVariant = 'T16',
}: PriceLineProps) => (
  <View style={styles.line}>
    <VelmoraText variant={nowPriceSizeVariant} mediumText color={palette.red_2}>
      {formatUnitPrice(formatMoney(currency, now), unit)}
    </VelmoraText>
    {saving > 0 && (
      <OriginalPrice variant={wasPriceSizVariant} color={palette.grey_4}>
        {formatUnitPrice(formatMoney(currency, was), unit)}
      </OriginalPrice>
    )}
  </View>
);

/** "AED 45.50/m²". */
export const formatUnitPrice = (price: string, unit?: string) =>
  unit ? `${price}/${unit}` : price;

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 8 },
});
