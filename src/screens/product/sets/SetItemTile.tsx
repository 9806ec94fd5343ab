import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { ProductImageView, palette, VelmoraText } from '#/components';
import { findFirstImage, getProductImageUrl } from '#/core/links';
import type { SetMemberProduct } from '#/core/records/catalogue';

/** The fields that the page’s product and the items of all kinds of sets have in common. */
export interface SetProduct extends Pick<
  SetMemberProduct,
  '_id' | 'name' | 'inventoryStock' | 'selectedPrice' | 'defaultPrice'
> {
  qty?: number | null;
  media_gallery: { value: string | null }[] | null;
}

interface SetItemTileProps {
  width: number;
  children: ReactNode;
}

export const SetItemTile = ({ width, children }: SetItemTileProps) => (
  <View style={[styles.tile, { width }]}>{children}</View>
);

interface SetItemImageProps {
  product: SetProduct;
  size: number;
}

export const SetItemImage = ({ product, size }: SetItemImageProps) => (
  <ProductImageView
    source={getProductImageUrl(findFirstImage(product.media_gallery), 2 * Math.round(size))}
    fit="contain"
    style={{ width: size, height: size }}
  />
);

export const OutOfStockBadge = ({ label }: { label: string }) => (
  <VelmoraText variant="T11" mediumText color={palette.red_2} style={styles.chip}>
    {label}
  </VelmoraText>
);

const styles = StyleSheet.create({
  tile: {
    flexGrow: 1,
    borderWidth: 1,
    borderColor: '#EEEEEE',
    borderRadius: 4,
    overflow: 'hidden',
    backgroundColor: palette.white,
  },
  chip: {
    position: 'absolute',
    top: 6,
    end: 6,
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderRadius: 4,
    overflow: 'hidden',
    backgroundColor: '#F1F1F1',
  },
});
