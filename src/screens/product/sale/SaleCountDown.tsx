import { StyleSheet, View } from 'react-native';

import { Icon, palette, Timer, VelmoraText } from '#/components';
import { SALE_WIDGET_PDP } from '#/core/constants/componentKeys';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import { parseDate } from '#/core/format';
import { useTexts } from '#/core/settings';

const defaults = { endingInLabel: 'Ending in' };

/** Counts down to the end of the deal. */
export function SaleCountDown({ end }: { end: string }) {
  const { endingInLabel } = useTexts(SCREEN_NAME_PDP, SALE_WIDGET_PDP, defaults);
  return (
    <View style={styles.row}>
      <Icon name="clock" size={16} />
      <VelmoraText variant="T13">{endingInLabel}</VelmoraText>
      <Timer
        expiryTimestamp={parseDate(end)}
        bgColor={palette.white}
        labelColor={palette.black_3}
      />
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center', gap: 6 } });
