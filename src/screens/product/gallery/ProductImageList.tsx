import { StyleSheet, View } from 'react-native';

import { useFrameSize } from '#/components';
import { PRODUCT_IMAGES } from '#/core/constants/componentKeys';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import { useConfig } from '#/core/settings';
import { Badge } from '#/screens/catalogue/cards/Badges';

import { useProductPage } from '../page';
import { ProductDetailsCarousel } from './ProductDetailsCarousel';

const defaultConfig = { showAsInPageSlider: { value: false } };

/** The product’s images and videos, with its badges. */
export function ProductImageList() {
  const { showAsInPageSlider } = useConfig(SCREEN_NAME_PDP, PRODUCT_IMAGES, defaultConfig);
  const { width } = useFrameSize();
  const { product, otherProductFields } = useProductPage();
  if (showAsInPageSlider.value !== true) return null;
  return (
    <View style={{ height: width }}>
      <ProductDetailsCarousel key={product._id} />
      <View style={styles.badges}>
        <Badge text={otherProductFields.discount_badge} kind="discount" />
        <Badge text={otherProductFields.market_badge} kind="market" />
        <Badge text={otherProductFields.feature_badge} kind="feature" />
        <Badge text={otherProductFields.sale_badge} kind="sale" />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  badges: {
    position: 'absolute',
    bottom: 45,
    end: 0,
    alignItems: 'flex-end',
    gap: 3,
    pointerEvents: 'none',
  },
});
