import { type ImageStyle, type StyleProp, View, type ViewStyle } from 'react-native';

import { Image, type ImageProps } from '#/platform/image';

interface VelmoraImageProps {
  uri: string;
  width?: number;
  height?: number;
  resizeMode?: 'contain' | 'cover';
  /** Alternative text. Omit it for decorative images. */
  label?: ImageProps['label'];
  imageStyle?: StyleProp<ImageStyle>;
  extraStyle?: StyleProp<ViewStyle>;
}

/** A remote image that loads with high priority. */
export const VelmoraImage = ({
  uri,
  width = 80,
  height = 80,
  resizeMode = 'contain',
  label,
  imageStyle,
  extraStyle,
}: VelmoraImageProps) => (
  <View style={extraStyle}>
    <Image
      source={uri}
      fit={resizeMode}
      priority="high"
      label={label}
      style={[{ width, height, borderRadius: 4 }, imageStyle]}
    />
  </View>
);
