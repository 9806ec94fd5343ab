import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';

import { MainButton, palette, VelmoraText } from '#/components';
import { Illustration } from '#/components/illustration/Illustration';
import { Analytics_Events } from '#/core/analytics';
import { PDP_EMPTY_SCREEN } from '#/core/constants/componentKeys';
import { EVENT_NAME_PDP_EMPTY_SCREEN } from '#/core/constants/events';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import { goBack } from '#/core/routes';
import { useTexts } from '#/core/settings';
import { store } from '#/core/store';

const defaults = {
  title: 'We are Sorry !',
  description: 'Product not found',
  ctaTitle: 'BACK TO HOME',
};

/** Stands for a product that the shop doesn't have, or no longer. */
export function EmptyPdp({ sku }: { sku: string }) {
  const texts = useTexts(SCREEN_NAME_PDP, PDP_EMPTY_SCREEN, defaults);
  const report = useEffectEvent(() => {
    const { country, language } = store.getState().auth;
    Analytics_Events({
      eventName: EVENT_NAME_PDP_EMPTY_SCREEN,
      params: { sku, language, country },
    });
  });
  useEffect(() => report(), []);

  return (
    <View style={styles.screen}>
      <Illustration name="emptyList" style={styles.picture} />
      <VelmoraText variant="T20" mediumText center accessibilityRole="header">
        {texts.title}
      </VelmoraText>
      <VelmoraText variant="T13" center style={styles.description}>
        {texts.description}
      </VelmoraText>
      <MainButton label={texts.ctaTitle} onPress={goBack} style={styles.button} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', backgroundColor: palette.white },
  picture: { marginVertical: 50 },
  description: { marginTop: 25, marginBottom: 30 },
  button: { alignSelf: 'stretch', marginHorizontal: 30 },
});
