import { StyleSheet, View } from 'react-native';

import {
  ProductImageView,
  Icon,
  LoaderAnimation,
  palette,
  Touchable,
  VelmoraText,
} from '#/components';
import { PDP_HEADER } from '#/core/constants/componentKeys';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import { labelFor, formatRoundedMoney, getPrice } from '#/core/format';
import { findFirstImage, getImageUrl } from '#/core/links';
import type { ProductListItem } from '#/core/records/listing';
import { useTexts } from '#/core/settings';
import { useAsyncAction } from '#/core/useAsyncAction';
import { sheetDataFromTile } from '#/screens/catalogue/actions/addToCartFeedback';
import { addProductToCart } from '#/screens/catalogue/actions/addProductToCart';
import { openProductPage } from '#/screens/catalogue/actions/openProduct';
import { useCountInCart } from '#/screens/catalogue/actions/useCountInCart';
import { requiresOptions } from '#/screens/catalogue/productTypes';

interface VelmoraProductCardProps {
  productData: ProductListItem;
  onGoToCart: () => void;
}

export function VelmoraProductCard(props: VelmoraProductCardProps) {
  const { sku, fields, images } = props.productData;
  const price = getPrice(props.productData);
  const isInCart = Boolean(useCountInCart(sku));
  return (
    <View style={styles.card}>
      <ProductImageView
        source={getImageUrl(findFirstImage(images), 400)}
        priority="high"
        label={fields?.name ?? ''}
        style={styles.image}
      />
      <View style={styles.bar}>
        <VelmoraText variant="T16" mediumText color={palette.red_2}>
          {formatRoundedMoney(price.currency, price.now)}
        </VelmoraText>
        {isInCart ? <InCartBadge /> : <AddButton {...props} />}
      </View>
    </View>
  );
}

const InCartBadge = () => (
  <View style={styles.badge}>
    <VelmoraText variant="T15" color={palette.white}>
      √
    </VelmoraText>
  </View>
);

const defaults = { addToCart: 'ADD TO CART' };

function AddButton({ productData, onGoToCart }: VelmoraProductCardProps) {
  const { addToCart } = useTexts(SCREEN_NAME_PDP, PDP_HEADER, defaults);
  const { sku, fields } = productData;
  const [isAdding, add] = useAsyncAction(() =>
    addProductToCart(
      { sku, qty: 1 },
      {
        sheet: { ...sheetDataFromTile(productData), onGoToCart },
        analyticsProduct: { productData },
      },
    ),
  );
  const handlePress = () => (requiresOptions(productData) ? openProductPage(productData) : add());
  return (
    <Touchable
      label={labelFor(addToCart, fields?.name)}
      accessibilityState={{ busy: isAdding }}
      onPress={handlePress}
      style={styles.touchTarget}
    >
      <View style={styles.badge}>
        {isAdding ? (
          <LoaderAnimation width={20} color={palette.white} />
        ) : (
          <Icon name="cart" size={15} color={palette.white} />
        )}
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: { marginEnd: 10, borderRadius: 14, overflow: 'hidden' },
  image: { width: 140, height: 140 },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: 6.82,
    backgroundColor: palette.white,
  },
  // Extends the touch target to 44 points.
  touchTarget: { padding: 7, margin: -7 },
  badge: {
    minWidth: 30,
    minHeight: 30,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 4,
    borderWidth: 1,
    borderRadius: 15,
    backgroundColor: palette.black_3,
  },
});
