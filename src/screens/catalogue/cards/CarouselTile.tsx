import { Touchable } from '#/components';

import { openProduct } from '../actions/openProduct';
import type { TileProps } from '../records';
import { HomeBadges } from './Badges';
import { Name } from './Details';
import { TileFrame, TileInfo } from './TileFrame';
import { WishlistButton } from './WishlistButton';
import { TileImage } from './TileImages';
import { Price } from './Price';

/** A tile for the carousels of content pages. All of it opens the product page. */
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
        {/* Drawn over the image, but read out after the product’s name and price. */}
        <HomeBadges product={product} />
      </Touchable>
      <WishlistButton tile={tile} />
    </TileFrame>
  );
}
