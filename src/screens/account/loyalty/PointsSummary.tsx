import { StyleSheet, View } from 'react-native';

import { palette, VelmoraText } from '#/components';
import { isolateLtr } from '#/core/format';
import type { TovraData } from '#/core/records/tovra';

import { useTovraTexts } from './texts';

/** Shows the points as formatted and rounded by the loyalty service. */
export function PointsSummary(points: TovraData) {
  const texts = useTovraTexts();
  const { AvailablePoints, AvailableAmount, PendingPoints, PendingAmount, Currency } = points;
  return (
    <View style={styles.row}>
      <Column
        label={texts.availablePoints}
        points={`${AvailablePoints ?? 0} ${texts.nosLabel}`}
        cashValue={`${Currency ?? ''} ${AvailableAmount ?? 0}`}
      />
      <View style={styles.divider} />
      <Column
        label={texts.pendingPoints}
        points={`${PendingPoints ?? 0} ${texts.nosLabel}`}
        cashValue={`${Currency ?? ''}  ${PendingAmount ?? 0}`}
      />
    </View>
  );
}

const Column = ({
  label,
  points,
  cashValue,
}: {
  label: string;
  points: string;
  cashValue: string;
}) => (
  <View style={styles.column}>
    <VelmoraText variant="T13" center color={palette.grey_7}>
      {label}
    </VelmoraText>
    <VelmoraText variant="T20" mediumText center>
      {points}
    </VelmoraText>
    <VelmoraText variant="T14" center>
      {isolateLtr(cashValue)}
    </VelmoraText>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  column: { flex: 1, gap: 6, paddingHorizontal: 6 },
  divider: { width: 1, backgroundColor: palette.grey_3 },
});
