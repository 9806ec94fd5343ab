import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Loader, palette } from '#/components';
import { REEL } from '#/core/constants/componentKeys';
import { SCREEN_NAME_IDEAS } from '#/core/constants/screens';
import type { IdeaPost } from '#/core/records/catalogue';
import type { ProductListItem } from '#/core/records/listing';
import { useTexts } from '#/core/settings';
import { Image } from '#/platform/image';

import { getCoverUrl, isImagePost, getPostSkus } from '../posts';
import { ProductSheet } from '../products/ProductSheet';
import { useReelProducts } from '../products/useReelProducts';
import { Caption } from './Caption';
import { ReelVideo } from './ReelVideo';
import { ReelImage } from './ReelImage';
import { RoundButton } from './RoundButton';

interface ReelProps {
  item: IdeaPost;
  /** Only the current reel plays. The others show their cover. */
  isCurrent: boolean;
  isLastItem: boolean;
  fromDeepLink: boolean;
  height: number;
  onFinishPlaying: () => void;
}

export function Reel({ isCurrent, ...reel }: ReelProps) {
  const products = useReelProducts(reel.item);
  const [isLoading, setLoading] = useState(true);
  return (
    <View style={[styles.page, { height: reel.height }]}>
      {isLoading && <Loader />}
      <Image
        source={getCoverUrl(reel.item)}
        fit="fill"
        priority="high"
        onLoadEnd={() => setLoading(false)}
        style={StyleSheet.absoluteFill}
      />
      {isCurrent && <CurrentReel {...reel} products={products} />}
    </View>
  );
}

const defaults = { collectionsLabel: 'Collections' };

interface CurrentReelProps extends Omit<ReelProps, 'isCurrent'> {
  products: ProductListItem[];
}

function CurrentReel({ item, products, ...video }: CurrentReelProps) {
  const { collectionsLabel } = useTexts(SCREEN_NAME_IDEAS, REEL, defaults);
  const [isSheetOpen, setSheetOpen] = useState(false);
  const { bottom } = useSafeAreaInsets();
  return (
    <>
      {isImagePost(item) ? (
        <ReelImage item={item} />
      ) : (
        <ReelVideo item={item} isSheetOpen={isSheetOpen} {...video} />
      )}
      <Caption item={item} />
      {products.length > 0 && (
        <>
          <RoundButton
            icon="collect"
            size={25}
            label={collectionsLabel}
            onPress={() => setSheetOpen(true)}
            style={[styles.products, { bottom: bottom + 30 }]}
          />
          <ProductSheet
            title={collectionsLabel}
            skus={getPostSkus(item)}
            products={products}
            isOpen={isSheetOpen}
            onClose={() => setSheetOpen(false)}
          />
        </>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: palette.black_3, overflow: 'hidden' },
  products: { position: 'absolute', end: 30 },
});
