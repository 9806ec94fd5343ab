import { View } from 'react-native';

import { VideoElement } from './VideoElement.web';
import type { VideoProps } from './types';

export type { VideoProps } from './types';

/** A film without controls. */
export const Video = ({ style, ...film }: VideoProps) => (
  <View style={style}>
    <VideoElement {...film} />
  </View>
);
