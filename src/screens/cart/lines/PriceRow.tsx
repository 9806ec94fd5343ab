import { StyleSheet, View } from 'react-native';

import { FormerPrice, palette, VelmoraText } from '#/components';
import { espTransform, money, type Price } from '#/core/format';
import { useAppSelector } from '#/core/store';

/** What is to be paid, in the cart's currency, and what it was before. */
export function PriceRow({ now, was, saving }: Price) {
  const currency = useAppSelector((state) => state.cart.cartData.countryInfo?.currency);
  return (
    <View style={styles.row}>
      {now > 0 && (
        <VelmoraText variant="T14" mediumText>
          {money(currency, now)}
        </VelmoraText>
      )}
      {saving > 0 && (
        <FormerPrice variant="T13" color={palette.grey_4}>
          {espTransform(was, { atCheckout: true })}
        </FormerPrice>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 6 },
});
