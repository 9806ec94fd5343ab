import { useEffect, useEffectEvent } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { MainButton } from '#/components';
import { NoResults } from '#/components/illustration/NoResults';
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

/** Shown for a product that doesn’t exist, or no longer does. */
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
    <ScrollView bounces={false}>
      <NoResults title={texts.title} description={texts.description} isWholeScreen>
        <MainButton label={texts.ctaTitle} onPress={goBack} style={styles.button} />
      </NoResults>
    </ScrollView>
  );
}

const styles = StyleSheet.create({ button: { alignSelf: 'stretch' } });
