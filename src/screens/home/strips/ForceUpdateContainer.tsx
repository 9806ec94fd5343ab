/*
 * Draws a bordered card that asks for an update, as one row of a page, and sends the press to
 * `openAppStorePage`. It reads the same settings key as `AppUpdateStrip` but its own switch and
 * minimum version, so the two prompts can be shown independently. The card only prompts and
 * doesn’t block the page.
 */
import { StyleSheet, View, type ViewStyle } from 'react-native';

import { MainButton, VelmoraText } from '#/components';
import { Illustration } from '#/components/illustration/Illustration';
import { APP_UPDATE_STRIP } from '#/core/constants/componentKeys/home';
import { SCREEN_NAME_HOME } from '#/core/constants/screens';
import { isOlderThan } from '#/core/device';
import { useConfig, useTexts } from '#/core/settings';

import type { RowProps } from '../contentTypes';
import { openAppStorePage } from './openAppStorePage';

const defaults = {
  desc1: 'Don’t miss what’s new',
  desc2: 'It’s time to update your app!',
  buttonLabel: 'UPDATE NOW',
};
const defaultConfig = {
  forceUpdateContainerSwitch: true,
  minimalVersionV2: '3.1.4',
  extraStyle: {} as ViewStyle,
};

/** An update prompt that the CMS places among the rows of a page. */
export function ForceUpdateContainer({ rowData }: Pick<RowProps, 'rowData'>) {
  const texts = useTexts(SCREEN_NAME_HOME, APP_UPDATE_STRIP, defaults);
  const { forceUpdateContainerSwitch, minimalVersionV2, extraStyle } = useConfig(
    SCREEN_NAME_HOME,
    APP_UPDATE_STRIP,
    defaultConfig,
  );
  // Follows the hooks, as they may not be skipped between renders. A hidden card leaves no gap,
  // since the margin belongs to it.
  if (!forceUpdateContainerSwitch || !isOlderThan(minimalVersionV2)) {
    return null;
  }
  // Later styles win: the row’s own style beats `extraStyle`, which beats `card`. A row with a
  // `borderRadius` of 0 gets square corners despite the 14 below.
  return (
    <View style={[styles.card, extraStyle, rowData.widgetContainerStyleApp]}>
      <Illustration name="update" size={44} />
      <View style={styles.texts}>
        <VelmoraText variant="T16" bold>
          {texts.desc1}
        </VelmoraText>
        <VelmoraText variant="T13" mediumText>
          {texts.desc2}
        </VelmoraText>
      </View>
      <MainButton isSmall label={texts.buttonLabel} onPress={openAppStorePage} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    margin: 8,
    paddingVertical: 13,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderRadius: 14,
    borderColor: '#FFD77E',
  },
  texts: { flex: 1, gap: 2, marginHorizontal: 10 },
});
