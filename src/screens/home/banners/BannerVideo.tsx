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
import { useExclusivePlayback } from './useExclusivePlayback';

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
 * A film that lies over its picture: the picture shows until the film has loaded, if it fails, and
 * for those who want less motion.
 * Films inside of widgets are silent, and so they may play side by side.
 */
export function BannerVideo(props: BannerVideoProps) {
  const { widget, isInnerRow, loop, isMuted, onToggleMute, onLoad, hasLoader } = props;
  const mayMove = useCanAutoplay();
  const [state, setState] = useState<'loading' | 'playing' | 'over' | 'failed'>('loading');
  const isInView = useIsRowInView(props);
  const couldPlay = isInView && (state === 'loading' || state === 'playing');
  const hasTurn = useExclusivePlayback(couldPlay && !isInnerRow);

  if (state === 'failed' || !mayMove) return null;
  return (
    <View pointerEvents="box-none" style={StyleSheet.absoluteFill}>
      <View pointerEvents="none" style={StyleSheet.absoluteFill}>
        <Video
          source={prependHttpsIfNotExists(getVideoUrl(widget))}
          fit="cover"
          loop={loop}
          muted={isInnerRow || isMuted}
          paused={!couldPlay || !(isInnerRow || hasTurn)}
          onLoad={(size) => {
            setState('playing');
            onLoad?.(size);
          }}
          onEnd={() => !loop && setState('over')}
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
  const words = useCommonStrings();
  return (
    <Touchable label={isMuted ? words.unmute : words.mute} onPress={onPress} style={styles.button}>
      <View style={styles.buttonFace}>
        <Icon name={isMuted ? 'muted' : 'sound'} size={16} color={palette.white} />
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  // It answers a finger on 44 points.
  button: { position: 'absolute', right: 1, bottom: 1, padding: 9 },
  buttonFace: { padding: 5, borderRadius: 7, backgroundColor: 'rgba(0,0,0,.5)' },
});
