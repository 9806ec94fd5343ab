import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';

import { useReducedMotion } from '#/platform/motion/motionPreferences';
import { Video } from '#/platform/video';

import type { FullScreenVideoProps } from './types';

/** A silent film that covers all of the app. Who wants less motion sees its first picture alone. */
export function FullScreenVideo({
  source,
  backgroundColor: ground,
  onEnd,
  onError,
}: FullScreenVideoProps) {
  const isStill = useReducedMotion();
  const end = useEffectEvent(() => onEnd?.());
  useEffect(() => {
    if (isStill) end();
  }, [isStill]);
  return (
    <View style={[styles.screen, { backgroundColor: ground }]}>
      <Video
        source={source}
        muted
        paused={isStill}
        onEnd={onEnd}
        onError={onError}
        style={styles.film}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { ...StyleSheet.absoluteFill },
  film: { position: 'absolute', top: 2, left: 1, right: 0, bottom: 0 },
});
