import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon, palette, Timer, useSecondsUntil, VelmoraText } from '#/components';
import { SALE_WIDGET_PDP } from '#/core/constants/componentKeys';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import { parseDate } from '#/core/format';
import { useTexts } from '#/core/settings';

import { useProductPage } from '../page';

const defaults = { endingInLabel: 'Ending in' };

/** Counts down to the end of the deal, then reloads the product for its new price. */
export function SaleCountDown({ end }: { end: string }) {
  const { endingInLabel } = useTexts(SCREEN_NAME_PDP, SALE_WIDGET_PDP, defaults);
  const { product, changeVariant } = useProductPage();
  const endTime = parseDate(end).getTime();
  const isOver = useSecondsUntil(endTime) <= 0;
  const reload = useEffectEvent(() => changeVariant(product));
  useEffect(() => {
    if (isOver) reload();
  }, [isOver]);
  return (
    <View style={styles.row}>
      <Icon name="clock" size={16} />
      <VelmoraText variant="T13">{endingInLabel}</VelmoraText>
      <Timer expiryTimestamp={endTime} bgColor={palette.white} labelColor={palette.black_3} />
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center', gap: 6 } });
