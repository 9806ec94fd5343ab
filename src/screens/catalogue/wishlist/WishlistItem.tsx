import { StyleSheet, View } from 'react-native';

import {
  applyShadow,
  FormerPrice,
  GoodsPicture,
  Icon,
  Loader,
  outline,
  palette,
  RowButton,
  Touchable,
  useWords,
  VelmoraText,
} from '#/components';
import { labelFor, moneyInList, priceOf } from '#/core/format';
import { firstPicture, pictureAddress } from '#/core/links';
import type { WishlistProduct } from '#/core/records/customer';
import { navigate } from '#/core/routes';
import { useBusy } from '#/core/useBusy';

import { Words } from '../cards/Frame';
import { moveProductToCart, removeProductFromWishlist } from './changes';
import { useWishlistTexts } from './texts';

interface WishlistItemProps {
  product: WishlistProduct;
}

/** A saved product, which can go into the cart or off the list. */
export function WishlistItem({ product }: WishlistItemProps) {
  const { _id, name, media_gallery } = product;
  const open = () => navigate('PDP', { productId: _id });
  return (
    <View style={styles.card}>
      <Touchable label={name ?? ''} onPress={open}>
        <GoodsPicture
          source={pictureAddress(firstPicture(media_gallery), 400)}
          fit="contain"
          style={styles.picture}
        />
      </Touchable>
      <View style={styles.details}>
        <Words onPress={open}>
          <VelmoraText variant="T14" numberOfLines={2}>
            {name}
          </VelmoraText>
          <Price product={product} />
        </Words>
        <Actions product={product} />
      </View>
    </View>
  );
}

function Price({ product }: WishlistItemProps) {
  const { now, was, saving, currency } = priceOf(product);
  return (
    <View style={styles.price}>
      <VelmoraText variant="T15" bold>
        {moneyInList(currency, now)}
      </VelmoraText>
      {saving > 0 && (
        <FormerPrice variant="T13" color={palette.grey_4}>
          {moneyInList(currency, was)}
        </FormerPrice>
      )}
    </View>
  );
}

function Actions({ product }: WishlistItemProps) {
  const { moveToCartBtnLabel } = useWishlistTexts();
  const words = useWords();
  const [isRemoving, remove] = useBusy(() => removeProductFromWishlist(product));
  const [isMoving, move] = useBusy(() => moveProductToCart(product));
  return (
    <View style={styles.actions}>
      <Touchable
        label={labelFor(words.remove, product.name)}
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
  picture: { width: 120, height: 120, borderRadius: 6 },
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
