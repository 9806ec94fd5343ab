import { StyleSheet, View } from 'react-native';

import { Icon, palette, VelmoraText } from '#/components';
import type { ShipmentStatus } from '#/core/orders';

interface TrackingStepsProps {
  steps: ShipmentStatus[];
  /** The station that was reached. */
  place: number;
}

/** The way of a shipment from the order to the door. */
export const TrackingSteps = ({ steps, place }: TrackingStepsProps) => (
  <View style={styles.stations}>
    {steps.map(({ label, orderNo }, index) => {
      const isReached = orderNo <= place;
      const next = steps[index + 1];
      return (
        <View key={label} style={styles.station}>
          {/* Drawn before both marks that it joins, it ends at their edges. */}
          {next && <View style={[styles.line, next.orderNo <= place && styles.reachedLine]} />}
          <View style={[styles.mark, isReached && styles.reached]}>
            <Icon name="check" size={10} color={palette.white} />
          </View>
          <VelmoraText variant="T11" center color="#3C3D3F" style={styles.label}>
            {label}
          </VelmoraText>
        </View>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  stations: { flexDirection: 'row' },
  station: { flex: 1, alignItems: 'center', gap: 4 },
  line: {
    position: 'absolute',
    top: 7,
    start: '50%',
    width: '100%',
    height: 2,
    backgroundColor: '#DFE0E2',
  },
  reachedLine: { backgroundColor: '#727375' },
  mark: {
    width: 16,
    height: 16,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: '#D8D8D9',
  },
  reached: { backgroundColor: '#50C0A8' },
  label: { marginHorizontal: 4 },
});
