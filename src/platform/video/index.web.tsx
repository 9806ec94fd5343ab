import { View } from 'react-native';

import { Film } from './Film.web';
import type { VideoProps } from './types';

export type { VideoProps } from './types';

/** A film without controls. */
export const Video = ({ style, ...film }: VideoProps) => (
  <View style={style}>
    <Film {...film} />
  </View>
);
