import { HeaderShownContext } from '@react-navigation/elements';
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { type ReactNode, use } from 'react';
import { StyleSheet, View } from 'react-native';

import { BackButton, Loader, LoadFailure, Screen, useWords } from '#/components';
import { Guard } from '#/components/box/Guard';
import { logError } from '#/core/report';
import { store } from '#/core/store';
import { forgetPages } from '#/core/store/landing';
import { Arrival } from '#/platform/focus';
import type { ArrivalProps } from '#/platform/focus/types';
import { forgetAnswers } from '#/services/clients/graphql';

import { WhileLoading } from './later';

interface ScreenFrameProps extends Pick<ArrivalProps, 'name' | 'isTab'> {
  children: ReactNode;
}

/** A screen of its own, for every finger, key and ear. */
export const ScreenFrame = ({ children, ...screen }: ScreenFrameProps) => (
  <Arrival {...screen} isInFront={useIsFocused()} appName={useWords().shopName}>
    <LoadedFrame>{children}</LoadedFrame>
  </Arrival>
);

/** Shows a loader until a screen is there, and ways on should it break. */
export const LoadedFrame = ({ children }: { children: ReactNode }) => (
  <Guard onError={logError} instead={(retry) => <BrokenScreen onRetry={() => startAnew(retry)} />}>
    <WhileLoading value={<Loader />}>{children}</WhileLoading>
  </Guard>
);

/** What was answered may be what broke the screen. */
function startAnew(retry: () => void) {
  forgetAnswers();
  store.dispatch(forgetPages());
  retry();
}

function BrokenScreen({ onRetry }: { onRetry: () => void }) {
  const state = useNavigation().getState();
  const needsWayBack = state?.type === 'stack' && state.index > 0 && !use(HeaderShownContext);
  return (
    <Screen header={needsWayBack && <Back />}>
      <LoadFailure onRetry={onRetry} style={styles.message} />
    </Screen>
  );
}

const Back = () => (
  <View style={styles.back}>
    <BackButton />
  </View>
);

const styles = StyleSheet.create({
  message: { flex: 1 },
  back: { height: 66, justifyContent: 'center', paddingHorizontal: 22 },
});
