import { StyleSheet, View, type ViewStyle } from 'react-native';

import { AnimatedView } from '#/platform/motion';

import { palette } from '../theme/palette';

type SkeletonProps = Pick<ViewStyle, 'width' | 'height' | 'borderRadius' | 'margin' | 'flex'>;

/** A pulsing placeholder for content that is still loading. */
export const Skeleton = ({ borderRadius = 4, ...box }: SkeletonProps) => (
  <View style={box} aria-hidden>
    <AnimatedView
      from={{ opacity: 1 }}
      to={{ opacity: 0.45 }}
      duration={800}
      repeat="thereAndBack"
      style={[StyleSheet.absoluteFill, { borderRadius, backgroundColor: palette.grey_12 }]}
    />
  </View>
);
