import { StyleSheet, View, type ViewStyle } from 'react-native';

import type { ImageProps } from './types';

export type { ImageProps } from './types';

/**
 * The browser's own picture element: it caches and draws vectors. It has no `decoding` attribute,
 * with which Chromium leaves some pictures blank that arrive while a list scrolls.
 */
export function Image(props: ImageProps) {
  const { source, fit = 'contain', priority = 'normal', style, label, onLoadStart } = props;
  const ended = (report?: () => void) => {
    report?.();
    props.onLoadEnd?.();
  };
  return (
    <View style={[styles.box, style as ViewStyle]}>
      {source ? (
        <img
          // A new address is a new picture: the old one must not stand in for it.
          key={String(source)}
          ref={(element) => void (element && onLoadStart?.())}
          src={String(source)}
          alt={label ?? ''}
          draggable={false}
          loading={priority === 'high' ? 'eager' : 'lazy'}
          fetchPriority={priority === 'normal' ? 'auto' : priority}
          style={{ ...picture, objectFit: fit }}
          onLoad={({ currentTarget: { naturalWidth: width, naturalHeight: height } }) =>
            ended(() => props.onLoad?.({ width, height }))
          }
          onError={({ currentTarget }) => {
            // As on phones, nothing is drawn: the browser's sign for it would be cut off.
            currentTarget.style.opacity = '0';
            ended(props.onError);
          }}
        />
      ) : null}
    </View>
  );
}

/** Fetches a picture and tells its size. */
export async function getImageSize(address: string) {
  const image = new window.Image();
  image.src = address;
  await image.decode();
  return { width: image.naturalWidth, height: image.naturalHeight };
}

const picture = { position: 'absolute', inset: 0, width: '100%', height: '100%' } as const;

const styles = StyleSheet.create({ box: { overflow: 'hidden' } });
