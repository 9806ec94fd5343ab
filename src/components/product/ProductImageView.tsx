import { StyleSheet } from 'react-native';

import { Image, type ImageProps } from '#/platform/image';

/** A product's picture. Its ground keeps the place of one that is missing or does not come. */
export const ProductImageView = ({ style, ...picture }: ImageProps) => (
  <Image {...picture} style={[styles.ground, style]} />
);

const styles = StyleSheet.create({ ground: { backgroundColor: '#F2F8FC' } });
