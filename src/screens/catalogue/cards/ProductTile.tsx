import { View } from 'react-native';

import { RECENTLY_VIEWED_ITEMS } from '#/core/constants/componentKeys';

import { openProduct } from '../actions/openProduct';
import { reportSponsoredClick } from '../actions/sponsored';
import { trailTo } from '../actions/trail';
import type { TileProps } from '../records';
import { AddToCart } from './AddToCart';
import { Badges, HomeBadges } from './Badges';
import { Messages, Name, Offer, SponsoredMark, VariantHint } from './Details';
import { Frame, Info, Words } from './Frame';
import { Heart } from './Heart';
import { canBeSaved } from '../kinds';
import { Pictures } from './Pictures';
import { Price, Saving } from './Price';

/** A product in a list: its pictures, what it costs, and the ways to the cart and the wishlist. */
export function ProductTile(tile: TileProps) {
  const { product, fromHomeScreen, columnIndex } = tile;
  const hasHint = tile.hasMoreOptions && !tile.disableRelatedProductVariant;
  const hasButton = !fromHomeScreen || tile.variant === RECENTLY_VIEWED_ITEMS;
  const reportClick = () => reportSponsoredClick(product, columnIndex);
  const open = () => {
    openProduct(tile);
    reportClick();
  };

  return (
    // Lists draw the next product in the same tile: it must not take over a heart or a picture.
    <Frame tile={tile}>
      <View key={product.id}>
        <Pictures tile={tile} onPress={open} />
        {fromHomeScreen ? <HomeBadges product={product} /> : <Badges product={product} />}
        {canBeSaved(product) && (
          <Heart tile={tile} trail={() => ({ ...trailTo(tile), wishList: true })} />
        )}
      </View>
      <Info>
        <Words onPress={open}>
          <SponsoredMark product={product} />
          <Name product={product} />
          <Price product={product} isCalm={fromHomeScreen} />
          {hasHint && <VariantHint product={product} />}
          {(tile.hasPBadge || product.pBadge?.txt) && <Offer product={product} />}
          <Saving product={product} />
          <Messages product={product} />
        </Words>
        {hasButton && <AddToCart key={product.id} tile={tile} onPress={reportClick} />}
      </Info>
    </Frame>
  );
}
