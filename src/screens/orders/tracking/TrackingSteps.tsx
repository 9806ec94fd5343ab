import { StyleSheet, View } from 'react-native';

import { Icon, palette, VelmoraText } from '#/components';
import type { ShipmentStatus } from '#/core/orders';

interface TrackingStepsProps {
  steps: ShipmentStatus[];
  /** The last completed step. */
  currentStep: number;
}

export const TrackingSteps = ({ steps, currentStep }: TrackingStepsProps) => (
  <View style={styles.steps}>
    {steps.map(({ label, orderNo }, index) => {
      const isCompleted = orderNo <= currentStep;
      const nextStep = steps[index + 1];
      return (
        <View key={label} style={styles.step}>
          {/* Rendered first, so that the marks cover the ends of the line. */}
          {nextStep && (
            <View style={[styles.line, nextStep.orderNo <= currentStep && styles.reachedLine]} />
          )}
          <View style={[styles.mark, isCompleted && styles.reached]}>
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
  steps: { flexDirection: 'row' },
  step: { flex: 1, alignItems: 'center', gap: 4 },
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
