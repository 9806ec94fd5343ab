import { View } from 'react-native';

import { VideoElement } from './VideoElement.web';
import type { VideoProps } from './types';

export type { VideoProps } from './types';

/** A video without controls. */
export const Video = ({ style, ...videoProps }: VideoProps) => (
  <View style={style}>
    <VideoElement {...videoProps} />
  </View>
);
