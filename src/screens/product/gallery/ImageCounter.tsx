import { StyleSheet, type ViewStyle } from 'react-native';

import { palette, VelmoraText } from '#/components';

interface ImageCounterProps {
  index: number;
  count: number;
  style?: ViewStyle;
}

/** "2/5", shown over an image. */
export const ImageCounter = ({ index, count, style }: ImageCounterProps) => (
  <VelmoraText variant="T12" color={palette.white} style={[styles.pill, style]}>
    {index + 1}/{count}
  </VelmoraText>
);

const styles = StyleSheet.create({
  pill: {
    position: 'absolute',
    alignSelf: 'center',
    paddingHorizontal: 10,
    paddingVertical: 3,
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: palette.transparent_black,
    pointerEvents: 'none',
  },
});
