import { StyleSheet, View } from 'react-native';

import {
  ProductImageView,
  Icon,
  IconButton,
  outline,
  palette,
  useCommonStrings,
  VelmoraText,
} from '#/components';
import { labelFor } from '#/core/format';
import { findFirstImage, getImageUrl } from '#/core/links';
import type { CartItem } from '#/core/records/cart';

import { LinePrice } from '../lines/LinePrice';
import { useBogoTexts } from './texts';

interface BogoLineProps {
  line: CartItem;
  onRemove: () => void;
}

/** A cart line that belongs to a buy-one-get-one offer. */
export function BogoLine({ line, onRemove }: BogoLineProps) {
  const { inTheCart, free } = useBogoTexts();
  const { remove } = useCommonStrings();
  const name = line.product?.name ?? '';
  return (
    <View style={styles.tile}>
      <ProductImageView
        source={getImageUrl(findFirstImage(line.product?.mediaGallery), 300)}
        fit="contain"
        label={name}
        style={styles.image}
      />
      <View style={styles.quantity}>
        <Icon name="cart" size={12} color={palette.white} />
        <VelmoraText variant="T11" color={palette.white}>
          {inTheCart.replace('{qty}', String(line.qty))}
        </VelmoraText>
      </View>
      <View style={styles.price}>
        <LinePrice row={{ line, type: 'bogo' }} freeLabel={free} />
      </View>
      <IconButton
        icon="closeCircle"
        size={20}
        label={labelFor(remove, name)}
        onPress={onRemove}
        style={styles.remove}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  tile: {
    width: 150,
    ...outline(),
    overflow: 'hidden',
  },
  image: { width: '100%', height: 90 },
  quantity: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    paddingVertical: 4,
    backgroundColor: palette.green_4,
  },
  price: { alignItems: 'center', minHeight: 34, justifyContent: 'center', padding: 6 },
  remove: { position: 'absolute', top: 0, end: 0 },
});
