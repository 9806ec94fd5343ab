import { Touchable } from '#/components';

import { openProduct } from '../actions/openProduct';
import type { TileProps } from '../records';
import { HomeBadges } from './Badges';
import { Name } from './Details';
import { Frame, Info } from './Frame';
import { Heart } from './Heart';
import { Picture } from './Pictures';
import { Price } from './Price';

/** A product in a row of a content page: all of the tile leads to the product's page. */
export function CarouselTile(tile: TileProps) {
  const { product } = tile;
  return (
    <Frame key={product.id} tile={tile}>
      <Touchable dim={0.8} onPress={() => openProduct(tile)}>
        <Picture tile={tile} />
        <Info>
          <Name product={product} />
          <Price product={product} isCalm />
        </Info>
        {/* Over the picture, but heard after what the product is. */}
        <HomeBadges product={product} />
      </Touchable>
      <Heart tile={tile} />
    </Frame>
  );
}
