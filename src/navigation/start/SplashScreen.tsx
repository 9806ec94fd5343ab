import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { Brand, useFrameSize } from '#/components';
import { store } from '#/core/store';
import { setCurrentAppVersion, setScreenConfig } from '#/core/store/general';
import { wait } from '#/core/wait';
import { device } from '#/platform/device';
import { launchImage } from '#/platform/launchImage';

import { openShop } from './openShop';

launchImage.keep();

/** Shown while the app finds out who shops here, and where. */
export function SplashScreen() {
  useEffect(() => void openShop(wait(1200)), []);
  useEffect(() => void wait(device.os === 'android' ? 1000 : 800).then(launchImage.hide), []);

  const { width: screenWidth, height: screenHeight } = useFrameSize();
  useEffect(() => {
    store.dispatch(setCurrentAppVersion(device.appVersion));
    store.dispatch(setScreenConfig({ screenWidth, screenHeight }));
  }, [screenWidth, screenHeight]);

  return (
    <View style={styles.screen}>
      <Brand size={34} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#F7F2E8' },
});
