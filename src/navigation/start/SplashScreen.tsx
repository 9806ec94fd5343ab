import { useEffect } from 'react';
import { View } from 'react-native';

import { useFrameSize } from '#/components';
import { store } from '#/core/store';
import { setCurrentAppVersion, setScreenConfig } from '#/core/store/general';
import { device } from '#/platform/device';

import { openShop } from './openShop';

/** The initial screen, below the splash video. Opens the app once the session is restored. */
export function SplashScreen() {
  useEffect(() => void openShop(), []);

  const { width: screenWidth, height: screenHeight } = useFrameSize();
  useEffect(() => {
    store.dispatch(setCurrentAppVersion(device.appVersion));
    store.dispatch(setScreenConfig({ screenWidth, screenHeight }));
  }, [screenWidth, screenHeight]);

  return <View />;
}
