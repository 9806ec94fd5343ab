import { StyleSheet, View } from 'react-native';

import { palette, RowButton } from '#/components';
import type { WishlistProduct } from '#/core/records/customer';
import { useAsyncAction } from '#/core/useAsyncAction';

import { moveAllProductsToCart, removeAllProducts } from './changes';
import { useWishlistTexts } from './texts';

export function WishlistBar({ products }: { products: WishlistProduct[] }) {
  const { removeAllBtnLabel, moveAllToCartBtnLabel } = useWishlistTexts();
  const [isRemoving, removeAll] = useAsyncAction(() => removeAllProducts(products));
  const [isMoving, moveAll] = useAsyncAction(() => moveAllProductsToCart(products));
  return (
    <View style={styles.bar}>
      <RowButton label={removeAllBtnLabel} isBusy={isRemoving} onPress={removeAll} />
      <RowButton isDark label={moveAllToCartBtnLabel} isBusy={isMoving} onPress={moveAll} />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    gap: 12,
    padding: 12,
    borderTopWidth: 1,
    borderColor: palette.grey_3,
    backgroundColor: palette.white,
  },
});
