import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { useFrameSize } from '#/components';
import { logError } from '#/core/report';
import { store } from '#/core/store';
import { setCurrentAppVersion, setScreenConfig } from '#/core/store/general';
import { wait } from '#/core/wait';
import { device } from '#/platform/device';
import { launchImage } from '#/platform/launchImage';
import { Video } from '#/platform/video';

import { openShop } from './openShop';

const film: string | number = require('#/assets/splash.mp4');

launchImage.keep();

/** Shown while the app finds out who shops here, and where. */
export function SplashScreen() {
  const endFilm = useRef(() => {});
  useEffect(() => void openShop(new Promise((end) => (endFilm.current = end))), []);
  useEffect(() => void wait(device.os === 'android' ? 1000 : 800).then(launchImage.hide), []);

  const { width: screenWidth, height: screenHeight } = useFrameSize();
  useEffect(() => {
    store.dispatch(setCurrentAppVersion(device.appVersion));
    store.dispatch(setScreenConfig({ screenWidth, screenHeight }));
  }, [screenWidth, screenHeight]);

  return (
    <View style={styles.screen}>
      <Video
        source={film}
        muted
        onEnd={() => endFilm.current()}
        onError={(error) => {
          logError(error, { API: 'splash video error' });
          endFilm.current();
        }}
        style={styles.film}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#F7F2E8' },
  film: { position: 'absolute', top: 2, left: 1, right: 0, bottom: 0 },
});
