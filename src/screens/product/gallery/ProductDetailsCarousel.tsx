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

/** An endless carousel of the product’s images and videos. Tapping one opens it full screen. */
export function ProductDetailsCarousel() {
  const { width } = useFrameSize();
  const { photos } = useCommonStrings();
  const { product, scrollA } = useProductPage();
  const media = product.media_gallery ?? [];
  const [page, setPage] = useState(0);
  const [viewer, setViewer] = useState({ index: 0, isOpen: false });
  const videoUrl = getVideoEmbedUrl(media[viewer.index]?.video_url);
  const close = () => setViewer({ ...viewer, isOpen: false });

  return (
    <>
      <Animated.View style={{ transform: getParallax(scrollA, width) }}>
        <Carousel
          label={photos}
          items={media}
          width={width}
          height={width}
          initialIndex={page}
          loop={media.length > 1}
          onSettle={setPage}
          renderItem={(item, index) => (
            <ProductDetailsCarouselImageItem
              item={item}
              isFirst={index === 0}
              onPress={() => setViewer({ index, isOpen: true })}
            />
          )}
        />
      </Animated.View>
      {media.length > 0 && (
        <ImageCounter index={page} count={media.length} style={styles.counter} />
      )}
      <VideoPlayer visible={viewer.isOpen && Boolean(videoUrl)} url={videoUrl} onClose={close} />
      <ZoomViewer
        visible={viewer.isOpen && !videoUrl}
        initialIndex={viewer.index}
        onClose={close}
      />
    </>
  );
}

/** Scrolls the gallery at half speed, and zooms in when the page is pulled down. */
const getParallax = (scrollOffset: Animated.Value, height: number) => [
  {
    translateY: scrollOffset.interpolate({
      inputRange: [-height, 0, height],
      outputRange: [-height / 2, 0, height / 2],
      extrapolateRight: 'clamp',
    }),
  },
  {
    scale: scrollOffset.interpolate({
      inputRange: [-height, 0],
      outputRange: [2, 1],
      extrapolateRight: 'clamp',
    }),
  },
];

const styles = StyleSheet.create({ counter: { bottom: 15 } });
