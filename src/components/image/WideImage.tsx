import { useState } from 'react';
import type { ImageStyle, StyleProp } from 'react-native';

import { Image, type ImageProps } from '#/platform/image';

interface WideImageProps extends Pick<ImageProps, 'label'> {
  uri: string;
  width: number;
  style?: StyleProp<ImageStyle>;
}

/** A picture of a given width, as high as its own proportions make it. */
export function WideImage({ uri, width, label, style }: WideImageProps) {
  const [proportion, setProportion] = useState(0);
  return (
    <Image
      source={uri}
      label={label}
      onLoad={(natural) => setProportion(natural.height / natural.width)}
      style={[{ width, height: width * proportion }, style]}
    />
  );
}
