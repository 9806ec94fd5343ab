import { View } from 'react-native';

import { RECENTLY_VIEWED_ITEMS } from '#/core/constants/componentKeys';

import { openProduct } from '../actions/openProduct';
import { reportSponsoredClick } from '../actions/sponsored';
import { getNavigationTrail } from '../actions/trail';
import type { TileProps } from '../records';
import { AddToCartButton } from './AddToCartButton';
import { Badges, HomeBadges } from './Badges';
import { Messages, Name, OfferLabel, SponsoredLabel, VariantHint } from './Details';
import { DetailsButton, TileFrame, TileInfo } from './TileFrame';
import { WishlistButton } from './WishlistButton';
import { canAddToWishlist } from '../productTypes';
import { TileImages } from './TileImages';
import { Price, SavingsLabel } from './Price';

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
    // Lists recycle tiles: the keys reset the wishlist button and images for the next product.
    <TileFrame tile={tile}>
      <View key={product.id}>
        <TileImages tile={tile} onPress={open} />
        {fromHomeScreen ? <HomeBadges product={product} /> : <Badges product={product} />}
        {canAddToWishlist(product) && (
          <WishlistButton
            tile={tile}
            trail={() => ({ ...getNavigationTrail(tile), wishList: true })}
          />
        )}
      </View>
      <TileInfo>
        <DetailsButton onPress={open}>
          <SponsoredLabel product={product} />
          <Name product={product} />
          <Price product={product} isSubdued={fromHomeScreen} />
          {hasHint && <VariantHint product={product} />}
          {(tile.hasPBadge || product.pBadge?.txt) && <OfferLabel product={product} />}
          <SavingsLabel product={product} />
          <Messages product={product} />
        </DetailsButton>
        {hasButton && <AddToCartButton key={product.id} tile={tile} onPress={reportClick} />}
      </TileInfo>
    </TileFrame>
  );
}
