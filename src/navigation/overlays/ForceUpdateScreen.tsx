import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Logo, CheckoutHeader, MainButton, palette, VelmoraText } from '#/components';
import { CONTENTS } from '#/core/constants/componentKeys';
import { FORCE_UPDATE_SCREEN } from '#/core/constants/screens';
import { localizeUrl } from '#/core/links';
import { useConfig, useTexts } from '#/core/settings';
import { device } from '#/platform/device';
import { links } from '#/platform/links';
import { Overlay } from '#/platform/overlay';

import { useIsUpdateRequired } from './isUpdateRequired';

const defaultTexts = { header: '', description: '', buttonLabel: '' };
const defaultConfig = { iOSStoreLink: '', androidStoreLink: '' };

/** Blocks the app until the customer has installed the required update. */
export function ForceUpdateScreen() {
  const { header, description, buttonLabel } = useTexts(
    FORCE_UPDATE_SCREEN,
    CONTENTS,
    defaultTexts,
  );
  const { iOSStoreLink, androidStoreLink } = useConfig(
    FORCE_UPDATE_SCREEN,
    CONTENTS,
    defaultConfig,
  );
  const storeLink = device.os === 'ios' ? iOSStoreLink : androidStoreLink;
  const { top } = useSafeAreaInsets();

  if (!useIsUpdateRequired()) return null;
  return (
    <Overlay label={header} isBlocking>
      <View style={[styles.screen, { paddingTop: top }]}>
        <CheckoutHeader mainIcon={<Logo />} />
        <View style={styles.message}>
          <VelmoraText variant="medium" mediumText center color={palette.black_3} marginTop={50}>
            {header}
          </VelmoraText>
          <VelmoraText variant="xxs13" center marginTop={14} marginBottom={32}>
            {description}
          </VelmoraText>
          <MainButton
            label={buttonLabel}
            onPress={() => storeLink && links.open(localizeUrl(storeLink))}
          />
        </View>
      </View>
    </Overlay>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: palette.white },
  message: { flex: 1, justifyContent: 'center', paddingHorizontal: 29 },
});
