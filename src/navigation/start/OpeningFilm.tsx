import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';

import { launchImage } from '#/platform/launchImage';
import { Video } from '#/platform/video';

import { reportFromStart } from './reportFromStart';

const film: string | number = require('#/assets/splash.mp4');

launchImage.keep();

/** The retailer's film. A shopper waits for it five seconds at most. */
export function OpeningFilm({ onOver }: { onOver: () => void }) {
  function giveUp(error: Error) {
    onOver();
    void reportFromStart(error, { API: 'splash video error' });
  }
  const end = useEffectEvent(onOver);
  useEffect(() => {
    launchImage.hide();
    const timer = setTimeout(() => end(), 5000);
    return () => clearTimeout(timer);
  }, []);
  return (
    <View style={styles.screen}>
      <Video source={film} muted onEnd={onOver} onError={giveUp} style={styles.film} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { ...StyleSheet.absoluteFill, backgroundColor: '#F7F2E8' },
  film: { position: 'absolute', top: 2, left: 1, right: 0, bottom: 0 },
});
