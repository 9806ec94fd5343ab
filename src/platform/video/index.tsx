import { useEventListener } from 'expo';
import { useVideoPlayer, type VideoPlayer, VideoView } from 'expo-video';
import { useEffect, useRef, useState, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';

import { appState } from '#/platform/appState';
import { Image } from '#/platform/image';

import { isStream, type VideoProps } from './types';

export type { VideoProps } from './types';

/** A film without controls. It rests while the app is in the background. */
export function Video({
  source,
  fit = 'contain',
  loop = false,
  muted = false,
  paused = false,
  poster,
  onLoad,
  onEnd,
  onError,
  style,
  label,
}: VideoProps) {
  const player = useVideoPlayer(
    typeof source === 'number'
      ? source
      : { uri: source, contentType: isStream(source) ? 'hls' : 'auto' },
  );
  const isInFront = useSyncExternalStore(appState.watch, appState.current) === 'active';
  const rests = paused || !isInFront;
  const isOver = useRef(false);
  useEffect(() => setUp(player, { loop, muted }), [player, loop, muted]);
  useEffect(() => {
    if (rests) return player.pause();
    // Players stay where a film has ended.
    if (isOver.current) player.replay();
    isOver.current = false;
    player.play();
  }, [player, rests]);

  useEventListener(player, 'sourceLoad', ({ availableVideoTracks: [track] }) =>
    onLoad?.(track?.size),
  );
  useEventListener(player, 'playToEnd', () => {
    isOver.current = !loop;
    onEnd?.();
  });
  useEventListener(player, 'statusChange', ({ error }) => {
    if (error) onError?.(new Error(error.message));
  });

  const [hasPicture, setHasPicture] = useState(false);
  return (
    <View style={style} accessible={Boolean(label)} accessibilityLabel={label}>
      <VideoView
        player={player}
        contentFit={fit}
        nativeControls={false}
        // Other surfaces ignore round corners and stay visible outside of a carousel.
        surfaceType="textureView"
        onFirstFrameRender={() => setHasPicture(true)}
        style={StyleSheet.absoluteFill}
      />
      {poster && !hasPicture && (
        <Image source={poster} fit={fit} priority="high" style={StyleSheet.absoluteFill} />
      )}
    </View>
  );
}

function setUp(player: VideoPlayer, { loop, muted }: Record<'loop' | 'muted', boolean>) {
  player.loop = loop;
  player.muted = muted;
}
