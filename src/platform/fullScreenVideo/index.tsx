import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';

import { useReducedMotion } from '#/platform/motion/motionPreferences';
import { Video } from '#/platform/video';

import type { FullScreenVideoProps } from './types';

/** A muted video that covers the app. With reduced motion, it only shows the first frame. */
export function FullScreenVideo({ source, backgroundColor, onEnd, onError }: FullScreenVideoProps) {
  const isStill = useReducedMotion();
  const handleEnd = useEffectEvent(() => onEnd?.());
  useEffect(() => {
    if (isStill) handleEnd();
  }, [isStill]);
  return (
    <View style={[styles.screen, { backgroundColor }]}>
      <Video
        source={source}
        muted
        paused={isStill}
        onEnd={onEnd}
        onError={onError}
        style={styles.video}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { ...StyleSheet.absoluteFill },
  video: { position: 'absolute', top: 2, left: 1, right: 0, bottom: 0 },
});
