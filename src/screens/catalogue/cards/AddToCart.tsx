import { StyleSheet, View } from 'react-native';

import { ButtonLoaderAnimation, palette, Touchable, VelmoraText } from '#/components';
import { Analytics_Events } from '#/core/analytics';
import { MY_CART_PRODUCT_CARD, PDP_HEADER } from '#/core/constants/componentKeys';
import { EVENT_NAME_CUSTOM_CLICK } from '#/core/constants/events';
import { SCREEN_NAME_MY_CART, SCREEN_NAME_PDP } from '#/core/constants/screens';
import { goBack } from '#/core/routes';
import { readTexts, useTexts } from '#/core/settings';
import { store } from '#/core/store';
import { setCartAnalyticsData } from '#/core/store/analytic';
import { useBusy } from '#/core/useBusy';

import { addProductToCart } from '../actions/addProductToCart';
import { openProduct, shownIn } from '../actions/openProduct';
import { adOf } from '../actions/sponsored';
import { isRecommendation, trailTo } from '../actions/trail';
import type { TileProps } from '../records';
import { buttonTextOf, needsChoice } from './kinds';

const defaults = { addToCart: 'ADD TO CART', buyNow: 'Buy Now', viewDetailsLabel: 'VIEW DETAILS' };

interface AddToCartProps {
  tile: TileProps;
  onPress?: () => void;
}

/** Adds one more; what has to be chosen first leads to the product's page. */
export function AddToCart({ tile, onPress }: AddToCartProps) {
  const { product } = tile;
  const text = useTexts(SCREEN_NAME_PDP, PDP_HEADER, defaults)[buttonTextOf(product)];
  const [isAdding, add] = useBusy(() => addFrom(tile));

  function press() {
    if (needsChoice(product)) openProduct(tile);
    else add();
    onPress?.();
  }
  return (
    <Touchable
      label={`${text}: ${product.fields?.name}`}
      accessibilityState={{ busy: isAdding }}
      dim={0.7}
      onPress={press}
      style={styles.reach}
    >
      <View style={[styles.button, isAdding && styles.busy]}>
        {isAdding ? (
          <ButtonLoaderAnimation />
        ) : (
          <VelmoraText variant="T14" mediumText center style={styles.text}>
            {text}
          </VelmoraText>
        )}
      </View>
    </Touchable>
  );
}

const cartTexts = { AddedCartLabel: 'Added to your cart' };

async function addFrom(tile: TileProps) {
  const { product, isFromAddToCart, fromBogo, isFromCrossel } = tile;
  const trail = trailTo(tile);
  if (isRecommendation(tile)) store.dispatch(setCartAnalyticsData(trail));

  const isAdded = await addProductToCart(
    { sku: product.sku, qty: 1 },
    {
      onTop: true,
      trail: { ...trail, ...adOf(product) },
      logged: { productData: product, ...shownIn(tile) },
      ...(isFromAddToCart
        ? {
            message: readTexts(SCREEN_NAME_MY_CART, MY_CART_PRODUCT_CARD, cartTexts).AddedCartLabel,
          }
        : { sheet: { type: 'plp', currentItem: product } }),
    },
  );
  if (isAdded && fromBogo) goBack();
  if (isAdded && isFromCrossel) reportCrossSell(tile);
}

const reportCrossSell = ({ product, crossSellTabName, crossSellTabIndex }: TileProps) =>
  Analytics_Events({
    eventName: EVENT_NAME_CUSTOM_CLICK,
    params: {
      screen_name: 'CROSS_SELL',
      cta: 'crosssell_add_to_cart',
      id: product.id,
      title: product.fields?.name,
      tabTitle: crossSellTabName,
      tabIndex: String(crossSellTabIndex ?? ''),
    },
  });

const styles = StyleSheet.create({
  // Also takes the presses that land a little above or below the button.
  reach: { marginTop: 'auto', paddingTop: 5, paddingBottom: 4, marginBottom: -4 },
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
