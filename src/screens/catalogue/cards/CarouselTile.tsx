import { Touchable } from '#/components';

import { openProduct } from '../actions/openProduct';
import type { TileProps } from '../records';
import { HomeBadges } from './Badges';
import { Name } from './Details';
import { TileFrame, TileInfo } from './TileFrame';
import { WishlistButton } from './WishlistButton';
import { TileImage } from './TileImages';
import { Price } from './Price';

/** A product in a row of a content page: all of the tile leads to the product's page. */
export function CarouselTile(tile: TileProps) {
  const { product } = tile;
  return (
    <TileFrame key={product.id} tile={tile}>
      <Touchable activeOpacity={0.8} onPress={() => openProduct(tile)}>
        <TileImage tile={tile} />
        <TileInfo>
          <Name product={product} />
          <Price product={product} isSubdued />
        </TileInfo>
        {/* Over the picture, but heard after what the product is. */}
        <HomeBadges product={product} />
      </Touchable>
      <WishlistButton tile={tile} />
    </TileFrame>
  );
}
