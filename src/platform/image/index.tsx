import { Image as CachingImage } from 'expo-image';

import type { ImageProps } from './types';

export type { ImageProps } from './types';

export function Image({ source, fit = 'contain', label, onLoad, ...rest }: ImageProps) {
  return (
    <CachingImage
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

/** Fetches a picture and tells its size. */
export async function getImageSize(address: string) {
  const { width, height } = await CachingImage.loadAsync(address);
  return { width, height };
}
