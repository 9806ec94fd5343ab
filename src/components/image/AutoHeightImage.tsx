import { useState } from 'react';
import type { ImageStyle, StyleProp } from 'react-native';

import { Image, type ImageProps } from '#/platform/image';

interface AutoHeightImageProps extends Pick<ImageProps, 'label'> {
  uri: string;
  width: number;
  /** Height divided by width, if known, to reserve the space before the image has loaded. */
  heightRatio?: number;
  style?: StyleProp<ImageStyle>;
}

export function AutoHeightImage({
  uri,
  width,
  heightRatio: initialRatio = 0,
  label,
  style,
}: AutoHeightImageProps) {
  const [ratio, setRatio] = useState(initialRatio);
  return (
    <Image
      source={uri}
      label={label}
      onNaturalSize={(natural) => setRatio(natural.height / natural.width)}
      style={[{ width, height: width * ratio }, style]}
    />
  );
}
