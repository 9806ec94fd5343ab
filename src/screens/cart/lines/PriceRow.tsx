import { StyleSheet, View } from 'react-native';

import { palette, VelmoraText } from '#/components';
import { espTransform, money } from '#/core/format';
import { useAppSelector } from '#/core/store';

interface PriceRowProps {
  priceWithDiscounts: number;
  priceWithoutDiscounts?: number;
  youSavedValue?: number;
}

/** What is to be paid, in the cart's currency, and what it was before. */
export function PriceRow(props: PriceRowProps) {
  const { priceWithDiscounts, priceWithoutDiscounts, youSavedValue = 0 } = props;
  const currency = useAppSelector((state) => state.cart.cartData.countryInfo?.currency);
  return (
    <View style={styles.row}>
      {priceWithDiscounts > 0 && (
        <VelmoraText variant="T14" mediumText>
          {money(currency, priceWithDiscounts)}
        </VelmoraText>
      )}
      {youSavedValue > 0 && (
        <VelmoraText variant="T13" strike color={palette.grey_4}>
          {espTransform(priceWithoutDiscounts, { atCheckout: true })}
        </VelmoraText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 6 },
});
