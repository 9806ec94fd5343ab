import { StyleSheet, View } from 'react-native';

import { Icon, palette, toTimeUnits, useSecondsUntil, VelmoraText } from '#/components';
import { PLP_OFFER_TIMER } from '#/core/constants/componentKeys';
import { SCREEN_NAME_PLP } from '#/core/constants/screens';
import { parseDate } from '#/core/format';
import type { PlpMetaData } from '#/core/records/listing';
import { useTexts } from '#/core/settings';

const defaults = {
  saleStarts: 'Sale starts in',
  saleEndsIn: 'Sale ends in',
  saleExpired: 'Offer expired',
  day: 'Day',
  days: 'Days',
  hour: 'Hour',
  hours: 'Hours',
  minute: 'Minute',
  minutes: 'Minutes',
  second: 'Second',
  seconds: 'Seconds',
};

/** Counts down to the start of a flash sale, then to its end. */
export function FlashSaleTimer({ data }: { data: PlpMetaData }) {
  const texts = useTexts(SCREEN_NAME_PLP, PLP_OFFER_TIMER, defaults);
  const untilStart = useSecondsUntil(parseDate(data.flash_sale_starts).getTime());
  const untilEnd = useSecondsUntil(parseDate(data.flash_sale_ends).getTime());
  if (Number.isNaN(untilStart + untilEnd)) return null;

  if (untilEnd <= 0) {
    return (
      <View style={styles.strip}>
        <VelmoraText variant="T14" bold center color={palette.white} style={styles.expired}>
          {texts.saleExpired}
        </VelmoraText>
      </View>
    );
  }
  const hasStarted = untilStart <= 0;
  return (
    <View style={styles.strip} role="timer">
      <View style={styles.title}>
        <Icon name="timer" size={43} color={palette.white} weight={1.2} />
        <VelmoraText variant="T14" color={palette.white} style={styles.label}>
          {hasStarted ? texts.saleEndsIn : texts.saleStarts}
        </VelmoraText>
      </View>
      <View style={styles.boxes}>
        {toTimeUnits(hasStarted ? untilEnd : untilStart).map(({ unit, count }) => (
          <View key={unit} style={[styles.box, unit !== 'day' && styles.rule]}>
            <VelmoraText variant="T22" bold center color={palette.white} style={styles.count}>
              {count}
            </VelmoraText>
            <VelmoraText variant="T10" bold center color={palette.grey_2} numberOfLines={1}>
              {texts[count > 1 ? (`${unit}s` as const) : unit]}
            </VelmoraText>
          </View>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    marginEnd: 12,
    marginBottom: 11,
    paddingVertical: 11,
    backgroundColor: palette.black_5,
    borderRadius: 4,
  },
  expired: { flex: 1 },
  title: { flex: 4.5, flexDirection: 'row', alignItems: 'center', gap: 6, paddingStart: 8 },
  label: { flex: 1 },
  boxes: { flex: 5.5, flexDirection: 'row' },
  box: { flex: 1 },
  rule: { borderStartWidth: StyleSheet.hairlineWidth, borderColor: palette.grey_5 },
  count: { fontVariant: ['tabular-nums'] },
});
