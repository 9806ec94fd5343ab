/*
 * Draws a dark strip that asks the shopper to update, with a button that runs `openAppStorePage`.
 * The switch and the minimum version come from one settings entry of the home screen, the words
 * from the texts under the same key. While the switch is off or the installed version is new
 * enough, the strip takes no space.
 */
import { StyleSheet, View } from 'react-native';

import { palette, Touchable, VelmoraText } from '#/components';
import { APP_UPDATE_STRIP } from '#/core/constants/componentKeys/home';
import { SCREEN_NAME_HOME } from '#/core/constants/screens';
import { isOlderThan } from '#/core/device';
import { useConfig, useTexts } from '#/core/settings';

import { openAppStorePage } from './openAppStorePage';

/**
 * Used twice: as the defaults for `useTexts`, and by `getText` when a text arrives empty. An empty
 * `updateStripButton` therefore still gives a button that reads UPDATE APP.
 */
const defaults = {
  updateStripHeader: 'Time To Update!',
  updateStripDescription: 'We improves speed and performance',
  updateStripButton: 'UPDATE APP',
};
const defaultConfig = { showAppUpdateStrip: false, minimalVersion: '2.0.0' };

/** Prompts for an update while the installed version is older than `minimalVersion`. */
export function AppUpdateStrip() {
  const texts = useTexts(SCREEN_NAME_HOME, APP_UPDATE_STRIP, defaults);
  const { showAppUpdateStrip, minimalVersion } = useConfig(
    SCREEN_NAME_HOME,
    APP_UPDATE_STRIP,
    defaultConfig,
  );
  // The delivered text may be empty.
  const getText = (key: keyof typeof defaults) => texts[key] || defaults[key];

  // Must stay below the hooks, which React needs in the same order on every render. With a minimum
  // of 2.0.0, an installed 1.9.0 gets the strip and 2.0.0 does not.
  if (!showAppUpdateStrip || !isOlderThan(minimalVersion)) return null;
  return (
    <View style={styles.strip}>
      <View style={styles.texts}>
        <VelmoraText variant="xxsmall" mediumText center color={palette.white}>
          {getText('updateStripHeader')}
        </VelmoraText>
        <VelmoraText variant="xxs13" center color={palette.white}>
          {getText('updateStripDescription')}
        </VelmoraText>
      </View>
      <Touchable
        label={getText('updateStripButton')}
        activeOpacity={0.7}
        onPress={openAppStorePage}
        style={styles.button}
      >
        <VelmoraText variant="xxs13" bold center>
          {getText('updateStripButton')}
        </VelmoraText>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: 5,
    borderRadius: 4,
    backgroundColor: 'rgba(51, 51, 51, 0.9)',
  },
  texts: { flex: 6.5 },
  button: {
    flex: 3.5,
    minHeight: 44,
    justifyContent: 'center',
    borderRadius: 4,
    backgroundColor: palette.white,
  },
});
