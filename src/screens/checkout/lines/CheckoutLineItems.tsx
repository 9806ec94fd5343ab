import { StyleSheet, View } from 'react-native';

import { GeneralSeperator, VelmoraText } from '#/components';
import { useAppSelector } from '#/core/store';
import { CartItemContainer } from '#/screens/cart/lines/CartItemContainer';
import { getCartRows } from '#/screens/cart/lines/rows';

import { useCheckoutTexts } from '../texts';

/** A read-only list of the items. They can be changed in the cart. */
export function CheckoutLineItems() {
  const { youOrderSummary } = useCheckoutTexts();
  const isVisible = useAppSelector(
    ({ auth }) => Number(auth.remoteConfig.showProductsInCheckoutScreen) > 0,
  );
  const groups = useAppSelector(({ cart }) => cart.cartModifiedData);
  if (!isVisible) return null;
  return (
    <>
      <GeneralSeperator />
      <View style={styles.lines}>
        <VelmoraText variant="small" mediumText accessibilityRole="header" style={styles.title}>
          {youOrderSummary}
        </VelmoraText>
        {getCartRows(groups).map((row) => (
          <CartItemContainer key={row.line._id} row={row} isSummary />
        ))}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  lines: { paddingHorizontal: 5, paddingVertical: 20 },
  title: { marginHorizontal: 10, marginBottom: 6 },
});
