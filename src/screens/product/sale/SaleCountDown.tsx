import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon, palette, Timer, useSecondsUntil, VelmoraText } from '#/components';
import { SALE_WIDGET_PDP } from '#/core/constants/componentKeys';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import { useTexts } from '#/core/settings';

import { useProductPage } from '../page';

const defaults = { endingInLabel: 'Ending in' };

/** The time that is left for the deal. When it is over, the page asks what the product costs now. */
export function SaleCountDown({ end }: { end: string }) {
  const { endingInLabel } = useTexts(SCREEN_NAME_PDP, SALE_WIDGET_PDP, defaults);
  const { product, changeVariant } = useProductPage();
  const isOver = useSecondsUntil(Date.parse(end)) <= 0;
  const askAgain = useEffectEvent(() => changeVariant(product));
  useEffect(() => {
    if (isOver) askAgain();
  }, [isOver]);
  return (
    <View style={styles.row}>
      <Icon name="clock" size={16} />
      <VelmoraText variant="T13">{endingInLabel}</VelmoraText>
      <Timer expiryTimestamp={end} bgColor={palette.white} labelColor={palette.black_3} />
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center', gap: 6 } });
