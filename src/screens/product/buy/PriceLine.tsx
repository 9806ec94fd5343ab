import { StyleSheet, View } from 'react-native';

import { OriginalPrice, palette, VelmoraText, type VelmoraTextProps } from '#/components';
import { formatMoney, type Price } from '#/core/format';

interface PriceLineProps {
  price: Price;
  /** What the price is for, where it is not the piece: "m²". */
  unit?: string;
  nowPriceSizeVariant?: VelmoraTextProps['variant'];
  wasPriceSizVariant?: VelmoraTextProps['variant'];
}

/** The price to pay; before a reduction the regular one, struck through. */
export const PriceLine = ({
  price: { now, was, saving, currency },
  unit,
  nowPriceSizeVariant = 'T18',
  wasPriceSizVariant = 'T16',
}: PriceLineProps) => (
  <View style={styles.line}>
    <VelmoraText variant={nowPriceSizeVariant} mediumText color={palette.red_2}>
      {perUnit(formatMoney(currency, now), unit)}
    </VelmoraText>
    {saving > 0 && (
      <OriginalPrice variant={wasPriceSizVariant} color={palette.grey_4}>
        {perUnit(formatMoney(currency, was), unit)}
      </OriginalPrice>
    )}
  </View>
);

/** "AED 45.50/m²" */
export const perUnit = (price: string, unit?: string) => (unit ? `${price}/${unit}` : price);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 8 },
});
