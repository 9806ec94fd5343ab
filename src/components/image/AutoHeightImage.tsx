import { useState } from 'react';
import type { ImageStyle, StyleProp } from 'react-native';

import { Image, type ImageProps } from '#/platform/image';

interface AutoHeightImageProps extends Pick<ImageProps, 'label'> {
  uri: string;
  width: number;
  /** Its height by its width, as far as that is known before it has come. */
  heightRatio?: number;
  style?: StyleProp<ImageStyle>;
}

/** A picture of a given width, as high as its own proportions make it. */
export function AutoHeightImage({
  uri,
  width,
  heightRatio: expected = 0,
  label,
  style,
}: AutoHeightImageProps) {
  const [proportion, setProportion] = useState(expected);
  return (
    <Image
      source={uri}
      label={label}
      onLoad={(natural) => setProportion(natural.height / natural.width)}
      style={[{ width, height: width * proportion }, style]}
    />
  );
}
