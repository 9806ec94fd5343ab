import { lazy, Suspense, useEffect } from 'react';
import { StatusBar } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';

import { loadFonts, palette, ToastHost } from '#/components';
import { Guard } from '#/components/box/Guard';
import { logError } from '#/core/report';
import { useFetchRemoteConfig } from '#/core/settings/remoteConfig';
import { store } from '#/core/store';
import { patiently } from '#/core/wait';
import { Direction } from '#/platform/direction';
import { joinDoubleTaps, listenToKeys } from '#/platform/press';

import { GalleryPage, showsGallery } from './GalleryPage';
import { ForceUpdateScreen } from './layers/ForceUpdateScreen';
import { NoInternetScreen } from './layers/NoInternetScreen';
import { ReviewNudge } from './layers/ReviewNudge';
import { SheetHost } from './layers/SheetHost';
import { Navigator } from './Navigator';
import { startServices } from './start/startServices';

/** Nobody sees that it is missing, so it is asked for until it comes. */
const GeneralDataSource = lazy(() =>
  patiently(async () => {
    const file = await import('#/screens/address/location/GeneralDataSource');
    return { default: file.GeneralDataSource };
  }),
);

loadFonts();
joinDoubleTaps();
listenToKeys();

interface ShopProps {
  /** False while something else still covers it. */
  isShown: boolean;
  onOpen: () => void;
}

export function Shop({ isShown, onOpen }: ShopProps) {
  useEffect(startServices, []);
  const Screens = showsGallery ? GalleryPage : Navigator;
  return (
    <Direction>
      <SafeAreaProvider>
        <StatusBar animated backgroundColor={palette.white} barStyle="dark-content" />
        <Provider store={store}>
          <Screens onOpen={onOpen} />
          {isShown && (
            <>
              <Guard instead={() => null} onError={logError}>
                <Suspense>
                  <GeneralDataSource />
                </Suspense>
              </Guard>
              <SheetHost />
              <ReviewNudge />
            </>
          )}
          <RemoteConfig />
          {/* Each lies above those before it. */}
          <NoInternetScreen />
          <ForceUpdateScreen />
          <ToastHost />
        </Provider>
      </SafeAreaProvider>
    </Direction>
  );
}

function RemoteConfig() {
  useFetchRemoteConfig();
  return null;
}
