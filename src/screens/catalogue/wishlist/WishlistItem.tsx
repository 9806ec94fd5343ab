import { StyleSheet, View } from 'react-native';

import {
  applyShadow,
  OriginalPrice,
  ProductImageView,
  Icon,
  Loader,
  outline,
  palette,
  RowButton,
  Touchable,
  useCommonStrings,
  VelmoraText,
} from '#/components';
import { labelFor, formatRoundedMoney, getPrice } from '#/core/format';
import { findFirstImage, getImageUrl } from '#/core/links';
import type { WishlistProduct } from '#/core/records/customer';
import { navigate } from '#/core/routes';
import { useAsyncAction } from '#/core/useAsyncAction';
import { productButtonProps } from '#/platform/press';

import { DetailsButton } from '../cards/TileFrame';
import { moveProductToCart, removeProductFromWishlist } from './changes';
import { useWishlistTexts } from './texts';

interface WishlistItemProps {
  product: WishlistProduct;
}

export function WishlistItem({ product }: WishlistItemProps) {
  const { _id, name, media_gallery } = product;
  const open = () => navigate('PDP', { productId: _id });
  return (
    <View style={styles.card}>
      <Touchable label={name ?? ''} onPress={open} {...productButtonProps.image}>
        <ProductImageView
          source={getImageUrl(findFirstImage(media_gallery), 400)}
          fit="contain"
          style={styles.image}
        />
      </Touchable>
      <View style={styles.details}>
        <DetailsButton onPress={open}>
          <VelmoraText variant="T14" numberOfLines={2}>
            {name}
          </VelmoraText>
          <Price product={product} />
        </DetailsButton>
        <Actions product={product} />
      </View>
    </View>
  );
}

function Price({ product }: WishlistItemProps) {
  const { now, was, saving, currency } = getPrice(product);
  return (
    <View style={styles.price}>
      <VelmoraText variant="T15" bold>
        {formatRoundedMoney(currency, now)}
      </VelmoraText>
      {saving > 0 && (
        <OriginalPrice variant="T13" color={palette.grey_4}>
          {formatRoundedMoney(currency, was)}
        </OriginalPrice>
      )}
    </View>
  );
}

function Actions({ product }: WishlistItemProps) {
  const { moveToCartBtnLabel } = useWishlistTexts();
  const strings = useCommonStrings();
  const [isRemoving, remove] = useAsyncAction(() => removeProductFromWishlist(product));
  const [isMoving, move] = useAsyncAction(() => moveProductToCart(product));
  return (
    <View style={styles.actions}>
      <Touchable
        label={labelFor(strings.remove, product.name)}
        accessibilityState={{ busy: isRemoving }}
        onPress={remove}
        style={styles.remove}
      >
        {isRemoving ? <Loader size="sm" color={palette.red_2} /> : <Icon name="bin" size={22} />}
      </Touchable>
      <RowButton
        label={moveToCartBtnLabel}
        accessibilityLabel={labelFor(moveToCartBtnLabel, product.name)}
        isBusy={isMoving}
        onPress={move}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    gap: 12,
    padding: 10,
    marginBottom: 16,
    ...outline(6),
    backgroundColor: palette.white,
    ...applyShadow(0.08),
  },
  image: { width: 120, height: 120, borderRadius: 6 },
  details: { flex: 1, justifyContent: 'space-between', gap: 8 },
  price: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 6 },
  actions: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  remove: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    marginStart: -10,
  },
});
