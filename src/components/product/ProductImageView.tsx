import { StyleSheet } from 'react-native';

import { Image, type ImageProps } from '#/platform/image';

/** A product image. Its background fills the space if the image is loading or missing. */
export const ProductImageView = ({ style, ...imageProps }: ImageProps) => (
  <Image {...imageProps} style={[styles.background, style]} />
);

const styles = StyleSheet.create({ background: { backgroundColor: '#F2F8FC' } });
