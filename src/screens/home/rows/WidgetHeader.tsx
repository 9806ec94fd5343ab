import { StyleSheet, View } from 'react-native';

import { Icon, Timer, VelmoraText } from '#/components';
import { TIMER } from '#/core/constants/componentKeys/home';
import { SCREEN_NAME_HOME } from '#/core/constants/screens';
import type { PageRow } from '#/core/records/content';
import { useTexts } from '#/core/settings';

const defaults = { label: 'Offer ends in' };

/** The countdown above a row. */
export function WidgetHeader({ rowData }: { rowData: PageRow }) {
  const texts = useTexts(SCREEN_NAME_HOME, TIMER, defaults);
  const { color = 'black', backgroundColor = '#0004' } = rowData.rowStyleJson?.app?.timer ?? {};
  return (
    <View style={styles.container}>
      <Icon name="timer" size={22} />
      <VelmoraText variant="T16" color="#333333" style={styles.text}>
        {texts.label}
      </VelmoraText>
      <Timer
        expiryTimestamp={rowData.countDownTimerEndDate ?? ''}
        labelColor={color}
        bgColor={backgroundColor}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  container: {
    flexDirection: 'row',
    alignItems: 'center',
    marginBottom: 8,
    paddingVertical: 8,
    paddingHorizontal: 8,
    backgroundColor: '#F3F7FF',
  },
  text: { flex: 1, marginStart: 10 },
});
