import { type ImageStyle, type StyleProp, View, type ViewStyle } from 'react-native';

import { Image, type ImageProps } from '#/platform/image';

interface VelmoraImageProps {
  uri: string;
  width?: number;
  height?: number;
  resizeMode?: 'contain' | 'cover';
  /** What the picture tells; without one it is decoration. */
  label?: ImageProps['label'];
  imageStyle?: StyleProp<ImageStyle>;
  extraStyle?: StyleProp<ViewStyle>;
}

/** A remote picture that is wanted at once. */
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
