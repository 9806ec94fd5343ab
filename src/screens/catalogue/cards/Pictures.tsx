import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Touchable } from '#/components';
import { PLP_DATA } from '#/core/constants/components';
import { SCREEN_NAME_PLP } from '#/core/constants/screens';
import { pictureAddress } from '#/core/links';
import { useSwitches } from '#/core/settings';
import { useAppSelector } from '#/core/store';
import { Carousel } from '#/platform/carousel';
import { device } from '#/platform/device';
import { Image } from '#/platform/image';

import type { TileProps } from '../records';
import { isLandscape, pictureSizeOf } from './size';

const switches = {
  carouselEnabledV2: false,
  carouselEnabledByDefault: false,
  /** Milliseconds from one picture to the next. */
  scrollAnim: 500,
  /** Gigabytes that a phone must exceed to swipe through the pictures of a list. */
  ramLimit: 11,
};

interface PicturesProps {
  tile: TileProps;
  onPress: () => void;
}

/** The product's pictures, which a finger swipes through where the device can bear it. */
export function Pictures({ tile, onPress }: PicturesProps) {
  const { carouselEnabledV2, ramLimit } = useSwitches(SCREEN_NAME_PLP, PLP_DATA, switches);
  const hasMemory = useAppSelector(
    ({ plp }) => device.os === 'ios' || plp.totalRamMemoryInGb > ramLimit,
  );
  const { images, fields } = tile.product;
  const canSwipe = carouselEnabledV2 && hasMemory && !tile.horizontal && (images?.length ?? 0) > 1;
  if (canSwipe) return <Swipe tile={tile} onPress={onPress} />;
  return (
    <Touchable label={fields?.name ?? ''} dim={0.8} onPress={onPress}>
      <Picture tile={tile} />
    </Touchable>
  );
}

interface PictureProps {
  tile: TileProps;
  index?: number;
  /** In pixels, as the picture is fetched. */
  width?: number;
}

export const Picture = ({ tile, index = 0, width = 400 }: PictureProps) => (
  <Image
    source={pictureAddress(tile.product.images?.[index]?.value, width)}
    fit={isLandscape(tile) ? 'cover' : 'contain'}
    style={[styles.ground, pictureSizeOf(tile)]}
  />
);

/** Only the first picture is fetched until the shopper asks for more. */
function Swipe({ tile, onPress }: PicturesProps) {
  const { scrollAnim, carouselEnabledByDefault } = useSwitches(SCREEN_NAME_PLP, PLP_DATA, switches);
  const [isEnabled, setEnabled] = useState(carouselEnabledByDefault);
  const [hasMoved, setMoved] = useState(false);
  const [page, setPage] = useState(0);
  useEffect(() => {
    const timer = setTimeout(() => setEnabled(true));
    return () => clearTimeout(timer);
  }, []);

  const { images, fields } = tile.product;
  return (
    <View>
      <Carousel
        {...pictureSizeOf(tile)}
        items={images ?? []}
        enabled={isEnabled}
        duration={scrollAnim}
        onProgress={(position) => {
          setMoved(true);
          setPage(Math.round(position));
        }}
        renderItem={(_image, index) => (
          <Touchable label={fields?.name ?? ''} dim={0.8} onPress={onPress}>
            {(hasMoved || index === 0) && <Picture tile={tile} index={index} width={500} />}
          </Touchable>
        )}
      />
      <View style={styles.dots}>
        {images?.map((_image, index) => (
          <View key={index} style={[styles.dot, index === page && styles.currentDot]} />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  ground: { backgroundColor: '#F2F8FC' },
  dots: {
    position: 'absolute',
    bottom: 5,
    width: '100%',
    flexDirection: 'row',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  dot: {
    width: 4,
    height: 4,
    marginHorizontal: 2,
    borderRadius: 2,
    borderWidth: 0.3,
    borderColor: '#000',
    backgroundColor: '#fff',
  },
  currentDot: { backgroundColor: '#000' },
});
