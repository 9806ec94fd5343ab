import { StyleSheet, View } from 'react-native';

import { ButtonLoaderAnimation, palette, Touchable, VelmoraText } from '#/components';
import { PDP_HEADER } from '#/core/constants/componentKeys';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import { labelFor } from '#/core/format';
import { useTexts } from '#/core/settings';
import { store } from '#/core/store';
import { setCartAnalyticsData } from '#/core/store/analytic';
import { useAsyncAction } from '#/core/useAsyncAction';

import { sheetDataFromTile } from '../actions/addToCartFeedback';
import { addProductToCart } from '../actions/addProductToCart';
import { openProduct, openProductPage, getListContext } from '../actions/openProduct';
import { getAd } from '../actions/sponsored';
import { isRecommendation, getNavigationTrail } from '../actions/trail';
import { getButtonTextKey, isSoldByMeasure, requiresOptions } from '../productTypes';
import type { TileProps } from '../records';
import { useIsNarrow } from './size';

const defaults = { addToCart: 'ADD TO CART', buyNow: 'Buy Now', viewDetailsLabel: 'VIEW DETAILS' };

interface AddToCartButtonProps {
  tile: TileProps;
  onPress?: () => void;
}

/** Adds one item, or opens the product page if options must be chosen first. */
export function AddToCartButton({ tile, onPress }: AddToCartButtonProps) {
  const { product } = tile;
  const text = useTexts(SCREEN_NAME_PDP, PDP_HEADER, defaults)[getButtonTextKey(product)];
  const [isAdding, add] = useAsyncAction(() => addToCart(tile));
  const isNarrow = useIsNarrow(tile);

  function handlePress() {
    if (isRecommendation(tile)) store.dispatch(setCartAnalyticsData(getNavigationTrail(tile)));
    if (!requiresOptions(product)) add();
    else if (isSoldByMeasure(product.fields ?? {})) openProduct(tile);
    else openProductPage(product);
    onPress?.();
  }
  return (
    <Touchable
      label={labelFor(text, product.fields?.name)}
      accessibilityState={{ busy: isAdding }}
      activeOpacity={0.7}
      onPress={handlePress}
      style={styles.touchTarget}
    >
      <View style={[styles.button, isAdding && styles.busy]}>
        {isAdding ? (
          <ButtonLoaderAnimation />
        ) : (
          <VelmoraText variant={isNarrow ? 'T12' : 'T14'} mediumText center style={styles.text}>
            {text}
          </VelmoraText>
        )}
      </View>
    </Touchable>
  );
}

async function addToCart(tile: TileProps) {
  const { product, addedMessage, onAdded } = tile;
  const isAdded = await addProductToCart(
    { sku: product.sku, qty: 1, trail: { ...getNavigationTrail(tile), ...getAd(product) } },
    {
      quantityMode: 'increase',
      message: addedMessage,
      sheet: sheetDataFromTile(product),
      analyticsProduct: { productData: product, ...getListContext(tile) },
    },
  );
  if (isAdded) onAdded?.(product);
}

const styles = StyleSheet.create({
  // Extends the touch target above and below the button.
  touchTarget: { marginTop: 'auto', paddingTop: 5, paddingBottom: 4, marginBottom: -4 },
  button: {
    height: 35,
    justifyContent: 'center',
    alignItems: 'center',
    borderWidth: 0.5,
    borderColor: palette.black,
    borderRadius: 4,
  },
  busy: { backgroundColor: palette.black },
  text: { textTransform: 'uppercase' },
});
