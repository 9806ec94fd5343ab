import { StyleSheet, View, type ViewStyle } from 'react-native';

import type { ImageProps } from './types';

export type { ImageProps } from './types';

/**
 * A plain `img` element, without `decoding`: that attribute makes Chromium leave some images blank that load
 * while a list scrolls.
 */
export function Image(props: ImageProps) {
  const { source, fit = 'contain', priority = 'normal', style, label, onLoadStart } = props;
  const handleEnd = (report?: () => void) => {
    report?.();
    props.onLoadEnd?.();
  };
  return (
    <View style={[styles.box, style as ViewStyle]}>
      {source ? (
        <img
          // Removes the old image immediately when the URL changes.
          key={String(source)}
          ref={(element) => void (element && onLoadStart?.())}
          src={String(source)}
          alt={label ?? ''}
          draggable={false}
          loading={priority === 'high' ? 'eager' : 'lazy'}
          fetchPriority={priority === 'normal' ? 'auto' : priority}
          style={{ ...imageStyle, objectFit: fit }}
          onLoad={({ currentTarget: { naturalWidth: width, naturalHeight: height } }) =>
            handleEnd(() => {
              props.onLoad?.();
              props.onNaturalSize?.({ width, height });
            })
          }
          onError={({ currentTarget }) => {
            // Hides the browser’s broken image icon.
            currentTarget.style.opacity = '0';
            handleEnd(props.onError);
          }}
        />
      ) : null}
    </View>
  );
}

const imageStyle = { position: 'absolute', inset: 0, width: '100%', height: '100%' } as const;

const styles = StyleSheet.create({ box: { overflow: 'hidden' } });
