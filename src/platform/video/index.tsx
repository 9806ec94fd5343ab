import { useEventListener } from 'expo';
import { useVideoPlayer, type VideoPlayer, VideoView } from 'expo-video';
import { useEffect, useRef, useState, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';

import { appState } from '#/platform/appState';
import { Image } from '#/platform/image';

import { isStream, type VideoProps } from './types';

export type { VideoProps } from './types';

/** A video without controls. Pauses while the app is in the background. */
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
  const isActive = useSyncExternalStore(appState.subscribe, appState.current) === 'active';
  const isPaused = paused || !isActive;
  const hasEnded = useRef(false);
  useEffect(() => configurePlayer(player, { loop, muted }), [player, loop, muted]);
  useEffect(() => {
    if (isPaused) return undefined;
    // `play` has no effect at the end of a video.
    if (hasEnded.current) player.replay();
    hasEnded.current = false;
    player.play();
    // Also runs when another screen hides the overlay that contains the video.
    return () => player.pause();
  }, [player, isPaused]);

  useEventListener(player, 'sourceLoad', ({ availableVideoTracks: [track] }) =>
    onLoad?.(track?.size),
  );
  useEventListener(player, 'playToEnd', () => {
    hasEnded.current = !loop;
    onEnd?.();
  });
  useEventListener(player, 'statusChange', ({ error }) => {
    if (error) onError?.(new Error(error.message));
  });

  const [hasFirstFrame, setHasFirstFrame] = useState(false);
  return (
    <View style={style} accessible={Boolean(label)} accessibilityLabel={label}>
      <VideoView
        player={player}
        contentFit={fit}
        nativeControls={false}
        // iOS would show a Live Text button on paused videos.
        allowsVideoFrameAnalysis={false}
        // Surface views ignore rounded corners and clipping.
        surfaceType="textureView"
        onFirstFrameRender={() => setHasFirstFrame(true)}
        style={StyleSheet.absoluteFill}
      />
      {poster && !hasFirstFrame && (
        <Image source={poster} fit={fit} priority="high" style={StyleSheet.absoluteFill} />
      )}
    </View>
  );
}

function configurePlayer(player: VideoPlayer, { loop, muted }: Record<'loop' | 'muted', boolean>) {
  player.loop = loop;
  player.muted = muted;
  // Only set when it changes: on Android, enabling it twice would keep the screen on for good.
  if (player.keepScreenOnWhilePlaying === muted) player.keepScreenOnWhilePlaying = !muted;
}
