import { useState } from 'react';
import { Animated, StyleSheet } from 'react-native';

import { useFrameSize, useCommonStrings } from '#/components';
import { Carousel } from '#/platform/carousel';

import { lazyOnIdle } from '../lazyOnIdle';
import { useProductPage } from '../page';
import { ImageCounter } from './ImageCounter';
import { ProductDetailsCarouselImageItem } from './ProductDetailsCarouselImageItem';
import { getVideoEmbedUrl } from './videoLink';

const VideoPlayer = lazyOnIdle(() => import('./VideoPlayer').then((file) => file.VideoPlayer));
const ZoomViewer = lazyOnIdle(() => import('./ZoomViewer').then((file) => file.ZoomViewer));

/** One picture after the other, round and round. A press shows it over the whole screen. */
export function ProductDetailsCarousel() {
  const { width } = useFrameSize();
  const { photos } = useCommonStrings();
  const { product, scrollA } = useProductPage();
  const media = product.media_gallery ?? [];
  const [page, setPage] = useState(0);
  const [viewed, setViewed] = useState({ index: 0, isOpen: false });
  const film = getVideoEmbedUrl(media[viewed.index]?.video_url);
  const close = () => setViewed({ ...viewed, isOpen: false });

  return (
    <>
      <Animated.View style={{ transform: followed(scrollA, width) }}>
        <Carousel
          label={photos}
          items={media}
          width={width}
          height={width}
          loop={media.length > 1}
          onSettle={setPage}
          renderItem={(item, index) => (
            <ProductDetailsCarouselImageItem
              item={item}
              isFirst={index === 0}
              onPress={() => setViewed({ index, isOpen: true })}
            />
          )}
        />
      </Animated.View>
      {media.length > 0 && (
        <ImageCounter index={page} count={media.length} style={styles.counter} />
      )}
      <VideoPlayer visible={viewed.isOpen && Boolean(film)} address={film} onClose={close} />
      <ZoomViewer visible={viewed.isOpen && !film} initialIndex={viewed.index} onClose={close} />
    </>
  );
}

/** The page scrolls over the pictures; pulled down beyond its top, it makes them larger. */
const followed = (scrolled: Animated.Value, height: number) => [
  {
    translateY: scrolled.interpolate({
      inputRange: [-height, 0, height],
      outputRange: [-height / 2, 0, height / 2],
      extrapolateRight: 'clamp',
    }),
  },
  {
    scale: scrolled.interpolate({
      inputRange: [-height, 0],
      outputRange: [2, 1],
      extrapolateRight: 'clamp',
    }),
  },
];

const styles = StyleSheet.create({ counter: { bottom: 15 } });
