import { StyleSheet } from 'react-native';

import { palette, VelmoraText } from '#/components';
import { PDP_PRICE_AND_QUANTITY } from '#/core/constants/componentKeys';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import { useTexts } from '#/core/settings';

import { useProductPage } from '../page';

const defaults = { outofStock: 'Out of stock' };

export const useIsOutOfStock = () => useProductPage().product.inventoryStock?.inStock === false;

export function OutOfStockLabel() {
  const { outofStock } = useTexts(SCREEN_NAME_PDP, PDP_PRICE_AND_QUANTITY, defaults);
  return (
    <VelmoraText variant="T12" style={styles.label}>
      {outofStock}
    </VelmoraText>
  );
}

const styles = StyleSheet.create({
  label: {
    alignSelf: 'center',
    paddingHorizontal: 8,
    paddingVertical: 4,
    borderWidth: 1,
    borderColor: palette.black,
    borderRadius: 4,
  },
});
