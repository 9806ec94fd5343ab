import { StyleSheet, View } from 'react-native';

import { OriginalPrice, palette, VelmoraText } from '#/components';
import { espTransform, formatMoney, type Price } from '#/core/format';
import { useAppSelector } from '#/core/store';

/** The amount to pay in the cart’s currency, and the original price. */
export function PriceRow({ now, was, saving }: Price) {
  const currency = useAppSelector((state) => state.cart.cartData.countryInfo?.currency);
  return (
    <View style={styles.row}>
      {now > 0 && (
        <VelmoraText variant="T14" mediumText>
          {formatMoney(currency, now)}
        </VelmoraText>
      )}
      {saving > 0 && (
        <OriginalPrice variant="T13" color={palette.grey_4}>
          {espTransform(was, { atCheckout: true })}
        </OriginalPrice>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 6 },
});
