import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ProductImageView, Touchable } from '#/components';
import { PLP_DATA } from '#/core/constants/componentKeys';
import { SCREEN_NAME_PLP } from '#/core/constants/screens';
import { getImageUrl } from '#/core/links';
import { useConfig } from '#/core/settings';
import { useAppSelector } from '#/core/store';
import { Carousel } from '#/platform/carousel';
import { device } from '#/platform/device';
import { useItemState } from '#/platform/list';
import { localisation } from '#/platform/localisation';
import { productButtonProps } from '#/platform/press';
import { Circle, Svg } from '#/platform/svg';

import type { TileProps } from '../records';
import { isLandscape, useTileImageSize } from './size';

const defaultConfig = {
  carouselEnabledV2: false,
  carouselEnabledByDefault: false,
  /** Duration of the swipe animation in milliseconds. */
  scrollAnim: 500,
  /** Android phones need more memory than this, in GB, to show the image carousel. */
  ramLimit: 11,
};

interface TileImagesProps {
  tile: TileProps;
  onPress: () => void;
}

/** The product’s images, as a carousel on devices with enough memory. */
export function TileImages({ tile, onPress }: TileImagesProps) {
  const { carouselEnabledV2, ramLimit } = useConfig(SCREEN_NAME_PLP, PLP_DATA, defaultConfig);
  const hasMemory = useAppSelector(
    ({ plp }) => device.os === 'ios' || plp.totalRamMemoryInGb > ramLimit,
  );
  const canSwipe = carouselEnabledV2 && hasMemory && !tile.horizontal && getImages(tile).length > 1;
  if (canSwipe) return <ImageCarousel tile={tile} onPress={onPress} />;
  return <ImageButton tile={tile} onPress={onPress} />;
}

const getImages = ({ product }: TileProps) => (product.images ?? []).filter(({ value }) => value);

interface TileImageProps {
  tile: TileProps;
  index?: number;
  /** Width of the requested image in pixels. */
  width?: number;
}

export const TileImage = ({ tile, index = 0, width = 400 }: TileImageProps) => (
  <ProductImageView
    source={getImageUrl(getImages(tile)[index]?.value, width)}
    fit={isLandscape(tile) ? 'cover' : 'contain'}
    style={useTileImageSize(tile)}
  />
);

const ImageButton = ({ onPress, ...image }: TileImagesProps & TileImageProps) => (
  <Touchable
    label={image.tile.product.fields?.name ?? ''}
    activeOpacity={0.8}
    onPress={onPress}
    {...productButtonProps.image}
  >
    <TileImage {...image} />
  </Touchable>
);

/** Only the first image is loaded until the customer swipes. */
function ImageCarousel({ tile, onPress }: TileImagesProps) {
  const { scrollAnim, carouselEnabledByDefault } = useConfig(
    SCREEN_NAME_PLP,
    PLP_DATA,
    defaultConfig,
  );
  const [isEnabled, setEnabled] = useState(carouselEnabledByDefault);
  const [page, setPage] = useItemState(`image of ${tile.product.id}`, 0);
  const [initialPage] = useState(page);
  const [hasMoved, setMoved] = useState(page > 0);
  useEffect(() => {
    const timer = setTimeout(() => setEnabled(true));
    return () => clearTimeout(timer);
  }, []);

  const size = useTileImageSize(tile);
  const images = getImages(tile);
  return (
    <View>
      <Carousel
        {...size}
        items={images}
        initialIndex={initialPage}
        enabled={isEnabled}
        duration={scrollAnim}
        onProgress={(position) => {
          setMoved(true);
          setPage(Math.round(position));
        }}
        renderItem={(_image, index) =>
          (hasMoved || index === 0) && (
            <ImageButton tile={tile} index={index} width={500} onPress={onPress} />
          )
        }
      />
      <Dots count={images.length} current={page} />
    </View>
  );
}

interface DotsProps {
  count: number;
  current: number;
}

/** A single SVG for all dots, as every extra view slows down long lists. */
const Dots = ({ count, current }: DotsProps) => (
  <View style={styles.dots}>
    <Svg width={8 * count} height={4} viewBox={`0 0 ${8 * count} 4`}>
      {Array.from({ length: count }, (_, index) => (
        <Circle
          key={index}
          cx={8 * (localisation.isRightToLeft ? count - 1 - index : index) + 4}
          cy={2}
          r={1.8}
          fill={index === current ? '#000' : '#fff'}
          stroke="#000"
          strokeWidth={0.3}
        />
      ))}
    </Svg>
  </View>
);

const styles = StyleSheet.create({
  dots: {
    position: 'absolute',
    bottom: 5,
    width: '100%',
    flexDirection: 'row',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
});
