/*
 * Draws a red label in builds whose `env.env` is staging or debug, unless the home settings switch
 * it off.
 */
import { StyleSheet } from 'react-native';

import { palette, VelmoraText } from '#/components';
import { env } from '#/core/config/env';
import { PAGE } from '#/core/constants/componentKeys/home';
import { SCREEN_NAME_HOME } from '#/core/constants/screens';
import { useConfig } from '#/core/settings';

const defaultConfig = { showEnvStrip: true, envLabel: 'DEVELOPMENT' };

/** Marks staging and debug builds. */
export function EnvironmentLabel() {
  const { showEnvStrip, envLabel } = useConfig(SCREEN_NAME_HOME, PAGE, defaultConfig);
  // The setting can hide the label but can’t bring it into other builds. Its words come from
  // `envLabel`, so staging and debug read alike.
  if (!showEnvStrip || !['staging', 'debug'].includes(env.env)) return null;
  return (
    <VelmoraText variant="T10" bold center color={palette.white} style={styles.label}>
      {envLabel}
    </VelmoraText>
  );
}

const styles = StyleSheet.create({ label: { padding: 3, backgroundColor: palette.red } });
