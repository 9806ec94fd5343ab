import { QueryClientProvider } from '@tanstack/react-query';
import { lazy, Suspense, useEffect } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';

import { loadFonts, ToastHost } from '#/components';
import { ErrorBoundary } from '#/components/layout/ErrorBoundary';
import { queryClient } from '#/core/queryClient';
import { logError } from '#/core/report';
import { useFetchRemoteConfig } from '#/core/settings/remoteConfig';
import { store } from '#/core/store';
import { retryWithBackoff } from '#/core/wait';
import { Direction } from '#/platform/direction';
import { ignoreStrayDoubleTaps, enableDesktopNavigation } from '#/platform/press';

import { ComponentGalleryPage, isGalleryRequested } from './ComponentGalleryPage';
import { ForceUpdateScreen } from './overlays/ForceUpdateScreen';
import { NoInternetScreen } from './overlays/NoInternetScreen';
import { ReviewNudge } from './overlays/ReviewNudge';
import { SheetHost } from './overlays/SheetHost';
import { Navigator } from './Navigator';
import { startServices } from './start/startServices';

/** Retried until it has loaded, because it has no UI for a retry button. */
const GeneralDataSource = lazy(() =>
  retryWithBackoff(async () => {
    const file = await import('#/screens/address/location/GeneralDataSource');
    return { default: file.GeneralDataSource };
  }),
);

loadFonts();
ignoreStrayDoubleTaps();
enableDesktopNavigation();

interface ShopProps {
  /** False while the splash video covers the app. */
  isShown: boolean;
  onOpen: () => void;
}

export function Shop({ isShown, onOpen }: ShopProps) {
  useEffect(startServices, []);
  const Screens = isGalleryRequested ? ComponentGalleryPage : Navigator;
  return (
    <Direction>
      <SafeAreaProvider>
        <QueryClientProvider client={queryClient}>
          <Provider store={store}>
            <Screens onOpen={onOpen} />
            {isShown && (
              <>
                <ErrorBoundary renderFallback={() => null} onError={logError}>
                  <Suspense>
                    <GeneralDataSource />
                  </Suspense>
                </ErrorBoundary>
                <SheetHost />
                <ReviewNudge />
              </>
            )}
            <RemoteConfig />
            {/* From the bottom layer to the top. */}
            <NoInternetScreen />
            <ForceUpdateScreen />
            <ToastHost />
          </Provider>
        </QueryClientProvider>
      </SafeAreaProvider>
    </Direction>
  );
}

function RemoteConfig() {
  useFetchRemoteConfig();
  return null;
}
