import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon, Loader, palette, Touchable, useCommonStrings } from '#/components';
import { prependHttpsIfNotExists } from '#/core/links';
import type { PageWidget } from '#/core/records/content';
import { logError } from '#/core/report';
import { useCanAutoplay } from '#/platform/motion';
import { Video, type VideoProps } from '#/platform/video';

import type { RowProps } from '../contentTypes';
import { useIsRowInView } from './useIsRowInView';

export const getVideoUrl = ({ mobileVideoUrl, videoUrl }: PageWidget) => mobileVideoUrl || videoUrl;

interface BannerVideoProps extends Pick<RowProps, 'rowIndex' | 'screenName' | 'isInnerRow'> {
  widget: PageWidget;
  loop?: boolean;
  isMuted: boolean;
  onToggleMute: () => void;
  onLoad?: VideoProps['onLoad'];
  hasLoader?: boolean;
}

/**
 * Covers the banner’s image, which stays visible while the video loads, if it fails, and if autoplay
 * is off. Videos in nested rows are always muted.
 */
export function BannerVideo(props: BannerVideoProps) {
  const { widget, isInnerRow, loop, isMuted, onToggleMute, onLoad, hasLoader } = props;
  const canAutoplay = useCanAutoplay();
  const [state, setState] = useState<'loading' | 'playing' | 'ended' | 'failed'>('loading');
  const isInView = useIsRowInView(props);
  const canPlay = isInView && (state === 'loading' || state === 'playing');

  if (state === 'failed' || !canAutoplay) return null;
  return (
    <View pointerEvents="box-none" style={StyleSheet.absoluteFill}>
      <View pointerEvents="none" style={StyleSheet.absoluteFill}>
        <Video
          source={prependHttpsIfNotExists(getVideoUrl(widget))}
          fit="cover"
          loop={loop}
          muted={isInnerRow || isMuted}
          paused={!canPlay}
          onLoad={(size) => {
            setState('playing');
            onLoad?.(size);
          }}
          onEnd={() => !loop && setState('ended')}
          onError={(error) => {
            setState('failed');
            logError(error);
          }}
          style={StyleSheet.absoluteFill}
        />
        {hasLoader && state === 'loading' && <Loader size="sm" />}
      </View>
      {widget.enableMuteButtonForVideo && !isInnerRow && state !== 'loading' && (
        <SoundButton isMuted={isMuted} onPress={onToggleMute} />
      )}
    </View>
  );
}

function SoundButton({ isMuted, onPress }: { isMuted: boolean; onPress: () => void }) {
  const strings = useCommonStrings();
  return (
    <Touchable
      label={isMuted ? strings.unmute : strings.mute}
      onPress={onPress}
      style={styles.button}
    >
      <View style={styles.buttonBackground}>
        <Icon name={isMuted ? 'muted' : 'sound'} size={16} color={palette.white} />
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  // Extends the touch target to 44 points.
  button: { position: 'absolute', right: 1, bottom: 1, padding: 9 },
  buttonBackground: { padding: 5, borderRadius: 7, backgroundColor: 'rgba(0,0,0,.5)' },
});
