import { Image as ExpoImage } from 'expo-image';

import type { ImageProps } from './types';

export type { ImageProps } from './types';

export function Image({ source, fit = 'contain', label, onLoad, ...rest }: ImageProps) {
  return (
    <ExpoImage
      {...rest}
      source={source}
      contentFit={fit}
      cachePolicy="memory-disk"
      recyclingKey={typeof source === 'string' ? source : undefined}
      transition={150}
      accessible={Boolean(label)}
      accessibilityLabel={label}
      onLoad={({ source: { width, height } }) => onLoad?.({ width, height })}
    />
  );
}
