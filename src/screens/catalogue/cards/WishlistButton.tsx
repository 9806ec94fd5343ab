import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon, palette, Touchable, useCommonStrings } from '#/components';
import { FavoriteAnimation } from '#/components/illustration/FavoriteAnimation';
import { labelFor } from '#/core/format';
import type { NavigationTrail } from '#/core/store/analytic';

import { getListContext } from '../actions/openProduct';
import { useWishlistToggle } from '../actions/useWishlistToggle';
import type { TileProps } from '../records';

interface WishlistButtonProps {
  tile: TileProps;
  trail?: () => NavigationTrail;
}

export function WishlistButton({ tile, trail }: WishlistButtonProps) {
  const { product } = tile;
  const strings = useCommonStrings();
  const { isSaved, toggle } = useWishlistToggle({
    sku: product.sku,
    analyticsProduct: { productData: product, ...getListContext(tile) },
    trail,
  });
  const [isPressed, setPressed] = useState(false);
  return (
    <Touchable
      label={labelFor(
        isSaved ? strings.removeFromWishlist : strings.addToWishlist,
        product.fields?.name,
      )}
      activeOpacity={0.7}
      onPress={() => {
        setPressed(true);
        toggle();
      }}
      style={styles.touchTarget}
    >
      <View style={styles.circle}>
        {isSaved && isPressed && <FavoriteAnimation />}
        {isSaved && !isPressed && <Icon name="heartSolid" size={18} color={palette.red_2} />}
        {!isSaved && <Icon name="heart" size={18} />}
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  touchTarget: {
    position: 'absolute',
    top: 0,
    end: 0,
    width: 44,
    height: 44,
    padding: 5,
    alignItems: 'flex-end',
  },
  circle: {
    width: 28,
    height: 28,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#fff5',
  },
});
