import { Image as ExpoImage } from 'expo-image';
import { StyleSheet, View } from 'react-native';

import type { ImageProps } from './types';

export type { ImageProps } from './types';

export function Image(props: ImageProps) {
  const { source, fit = 'contain', label, onNaturalSize, isZoomable, style, ...rest } = props;
  if (isZoomable) {
    return (
      // The view is scaled instead of the image, which iOS would reduce to its scaled size.
      <View style={styles.zoomable}>
        <Image {...props} isZoomable={false} />
      </View>
    );
  }
  return (
    <ExpoImage
      {...rest}
      source={source}
      contentFit={fit}
      cachePolicy="memory-disk"
      recyclingKey={typeof source === 'string' ? source : undefined}
      transition={150}
      accessible={Boolean(label)}
      accessibilityLabel={label}
      onLoad={({ source: { width, height } }) => {
        props.onLoad?.();
        onNaturalSize?.({ width, height });
      }}
      // Android reports the size after downscaling.
      allowDownscaling={!onNaturalSize}
      // Nothing is loaded into an empty frame, such as that of an image whose height isn’t known yet.
      style={[onNaturalSize && styles.nonEmpty, style]}
    />
  );
}

const styles = StyleSheet.create({
  nonEmpty: { minHeight: 1 },
  // Three times as large, then scaled down.
  zoomable: {
    position: 'absolute',
    top: '-100%',
    bottom: '-100%',
    left: '-100%',
    right: '-100%',
    transform: [{ scale: 1 / 3 }],
  },
});
