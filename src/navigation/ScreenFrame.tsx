import { HeaderShownContext } from '@react-navigation/elements';
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { type ReactNode, use } from 'react';
import { StyleSheet, View } from 'react-native';

import { BackButton, Loader, LoadFailure, Screen, useCommonStrings } from '#/components';
import { ErrorBoundary } from '#/components/layout/ErrorBoundary';
import { queryClient } from '#/core/queryClient';
import { logError } from '#/core/report';
import { store } from '#/core/store';
import { clearPages } from '#/core/store/landing';
import { ScreenFocus } from '#/platform/focus';
import type { ScreenFocusProps } from '#/platform/focus/types';

import { LoadingFallback } from './lazyLoad';

interface ScreenFrameProps extends Pick<ScreenFocusProps, 'name' | 'isTab'> {
  children: ReactNode;
}

/** Manages the focus, screen reader announcements and errors of a screen. */
export const ScreenFrame = ({ children, ...screen }: ScreenFrameProps) => (
  <ScreenFocus
    {...screen}
    isFocused={useIsFocused()}
    hasHeader={use(HeaderShownContext)}
    appName={useCommonStrings().shopName}
  >
    <ScreenBoundary>{children}</ScreenBoundary>
  </ScreenFocus>
);

/** Shows a loader while the screen loads, and a retry button if it fails. */
export const ScreenBoundary = ({ children }: { children: ReactNode }) => (
  <ErrorBoundary
    onError={logError}
    renderFallback={(retry) => <BrokenScreen onRetry={() => clearCacheAndRetry(retry)} />}
  >
    <LoadingFallback value={<Loader />}>{children}</LoadingFallback>
  </ErrorBoundary>
);

/** Clears the screen’s cached responses first, because they may have caused the error. */
function clearCacheAndRetry(retry: () => void) {
  // Screens in the background keep their data, and requests in flight aren’t cancelled.
  queryClient.removeQueries({ type: 'inactive', fetchStatus: 'idle' });
  store.dispatch(clearPages());
  retry();
}

function BrokenScreen({ onRetry }: { onRetry: () => void }) {
  const state = useNavigation().getState();
  const needsBackButton = state?.type === 'stack' && state.index > 0 && !use(HeaderShownContext);
  return (
    <Screen header={needsBackButton && <BackBar />}>
      <LoadFailure onRetry={onRetry} style={styles.message} />
    </Screen>
  );
}

const BackBar = () => (
  <View style={styles.back}>
    <BackButton />
  </View>
);

const styles = StyleSheet.create({
  message: { flex: 1 },
  back: { height: 66, justifyContent: 'center', paddingHorizontal: 22 },
});
