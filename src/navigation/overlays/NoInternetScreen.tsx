import { useEffect, useState, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Logo, MainButton, palette, VelmoraText } from '#/components';
import { INTERNET_CHECK_CONTENTS } from '#/core/constants/componentKeys';
import { SCREEN_NAME_INTERNET_CHECK } from '#/core/constants/screens';
import { useConfig, useTexts } from '#/core/settings';
import { useAppSelector } from '#/core/store';
import { network } from '#/platform/network';
import { Overlay } from '#/platform/overlay';

import { NoInternetIllustration } from './NoInternetIllustration';
import { useIsUpdateRequired } from './isUpdateRequired';

const defaultTexts = {
  header: 'No Internet connection',
  description: 'Check your connection, then refresh the page',
  buttonLabel: 'Refresh',
};
const defaultConfig = { enableNoInternetScreenV3: false };

export function NoInternetScreen() {
  const { header, description, buttonLabel } = useTexts(
    SCREEN_NAME_INTERNET_CHECK,
    INTERNET_CHECK_CONTENTS,
    defaultTexts,
  );
  const { enableNoInternetScreenV3: isEnabled } = useConfig(
    SCREEN_NAME_INTERNET_CHECK,
    INTERNET_CHECK_CONTENTS,
    defaultConfig,
  );
  // An offline first start has no settings, and nothing else to show.
  const hasSettings = useAppSelector(
    ({ screens }) => Object.keys(screens.screenSettings).length > 0,
  );
  const { top } = useSafeAreaInsets();
  const isOffline = useOffline();
  const mustUpdate = useIsUpdateRequired();

  if ((hasSettings && !isEnabled) || !isOffline || mustUpdate) return null;
  return (
    <Overlay label={header} isBlocking>
      <View style={styles.screen}>
        <View style={[styles.strip, { top }]}>
          <Logo />
        </View>
        <View style={styles.message}>
          <NoInternetIllustration />
          <VelmoraText variant="medium" bold center style={styles.header}>
            {header}
          </VelmoraText>
          <VelmoraText variant="xxs13" mediumText center color={palette.black_3}>
            {description}
          </VelmoraText>
          <MainButton label={buttonLabel} onPress={network.check} style={styles.button} />
        </View>
      </View>
    </Overlay>
  );
}

/**
 * False for the first three seconds, while the device determines its connection. Keeps the last
 * known value if the connection is unknown.
 */
function useOffline() {
  const isConnected = useSyncExternalStore(network.subscribe, network.isConnected);
  const [isOffline, setOffline] = useState(false);
  if (isConnected !== null && isOffline !== !isConnected) setOffline(!isConnected);

  const [isReady, setReady] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setReady(true), 3000);
    return () => clearTimeout(timer);
  }, []);
  return isOffline && isReady;
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'center', backgroundColor: palette.white },
  strip: {
    position: 'absolute',
    start: 0,
    end: 0,
    alignItems: 'center',
    paddingTop: 10,
    paddingBottom: 10,
    borderBottomWidth: 1,
    borderBottomColor: '#ebebeb',
  },
  message: { alignItems: 'center', paddingBottom: 40, paddingHorizontal: 20 },
  header: { marginTop: 24, marginBottom: 15 },
  button: { height: 50, marginTop: 40, paddingHorizontal: 100 },
});
