import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon, palette, Touchable, useFrameSize, useCommonStrings } from '#/components';
import { PRODUCT_IMAGES } from '#/core/constants/componentKeys';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import { getImageUrl, getProductImageUrl } from '#/core/links';
import type { ProductDetail } from '#/core/records/catalogue';
import { useConfig } from '#/core/settings';
import { Image } from '#/platform/image';

import { useProductPage } from '../page';
import { getVideoEmbedUrl } from './videoLink';

const defaultConfig = {
  /** Loads the images in full size. */
  takeUrlWithoutWidthV2: false,
  /** Shows the image of the tapped tile until the actual one has loaded. */
  enableDefaultImg: true,
};

interface ItemProps {
  item: NonNullable<ProductDetail['media_gallery']>[number];
  isFirst: boolean;
  onPress: () => void;
}

/** An image that can be enlarged, or the preview of a video. */
export function ProductDetailsCarouselImageItem({ item, isFirst, onPress }: ItemProps) {
  const strings = useCommonStrings();
  const { width } = useFrameSize();
  const { takeUrlWithoutWidthV2, enableDefaultImg } = useConfig(
    SCREEN_NAME_PDP,
    PRODUCT_IMAGES,
    defaultConfig,
  );
  const { defaultPdpImg } = useProductPage();
  const [hasLoaded, setLoaded] = useState(false);
  const isVideo = Boolean(getVideoEmbedUrl(item.video_url));

  return (
    <Touchable
      label={isVideo ? strings.playVideo : strings.enlargePhoto}
      activeOpacity={1}
      onPress={onPress}
      // The parallax effect moves it natively (see `Pressable`). Scrolls and swipes cancel a press anyway.
      pressRetentionOffset={width}
      style={{ width, height: width }}
    >
      {enableDefaultImg && !hasLoaded && (
        // A small image that is already cached: from the product list, or from the colour options.
        <Image
          source={getImageUrl(defaultPdpImg, 400) ?? getProductImageUrl(item.value, 100)}
          priority="high"
          style={StyleSheet.absoluteFill}
        />
      )}
      <Image
        source={getProductImageUrl(item.value, takeUrlWithoutWidthV2 ? undefined : 500)}
        priority={isFirst ? 'high' : 'normal'}
        onLoad={() => setLoaded(true)}
        style={StyleSheet.absoluteFill}
      />
      {isVideo && <PlayIcon />}
    </Touchable>
  );
}

const PlayIcon = () => (
  <View style={[StyleSheet.absoluteFill, styles.middle]}>
    <View style={styles.playIcon}>
      <Icon name="play" size={30} color={palette.white} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  middle: { alignItems: 'center', justifyContent: 'center' },
  playIcon: { padding: 14, borderRadius: 29, backgroundColor: palette.transparent_black },
});
