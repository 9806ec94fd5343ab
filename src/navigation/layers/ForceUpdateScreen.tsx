import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Brand, CheckoutHeader, MainButton, palette, VelmoraText } from '#/components';
import { CONTENTS } from '#/core/constants/componentKeys';
import { FORCE_UPDATE_SCREEN } from '#/core/constants/screens';
import { inShoppersStore } from '#/core/links';
import { useSwitches, useTexts } from '#/core/settings';
import { device } from '#/platform/device';
import { links } from '#/platform/links';
import { Overlay } from '#/platform/overlay';

import { useMustUpdate } from './mustUpdate';

const texts = { header: '', description: '', buttonLabel: '' };
const switches = { iOSStoreLink: '', androidStoreLink: '' };

/** Covers everything until the shopper has got the new version from the store. */
export function ForceUpdateScreen() {
  const { header, description, buttonLabel } = useTexts(FORCE_UPDATE_SCREEN, CONTENTS, texts);
  const { iOSStoreLink, androidStoreLink } = useSwitches(FORCE_UPDATE_SCREEN, CONTENTS, switches);
  const storeLink = device.os === 'ios' ? iOSStoreLink : androidStoreLink;
  const { top } = useSafeAreaInsets();

  if (!useMustUpdate()) return null;
  return (
    <Overlay label={header} coversAll>
      <View style={[styles.screen, { paddingTop: top }]}>
        <CheckoutHeader mainIcon={<Brand />} />
        <View style={styles.message}>
          <VelmoraText variant="medium" mediumText center color={palette.black_3} marginTop={50}>
            {header}
          </VelmoraText>
          <VelmoraText variant="xxs13" center marginTop={14} marginBottom={32}>
            {description}
          </VelmoraText>
          <MainButton
            label={buttonLabel}
            onPress={() => storeLink && links.open(inShoppersStore(storeLink))}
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
