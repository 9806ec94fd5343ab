import { StyleSheet, View } from 'react-native';

import { palette, VelmoraText } from '#/components';
import { Image } from '#/platform/image';

import type { Checkout } from '../../checkout';
import { useProvider } from './provider';

const STEPS = 3;

/** How paying in parts goes, in three steps. */
export function Explainer({ cart, chosen }: Checkout) {
  const provider = useProvider(chosen?.code ?? undefined);
  const { steps = [], color = palette.grey_7, footer, maxLimit = Infinity } = provider;
  if (steps.length === 0 || (cart.grandTotal ?? 0) > maxLimit) return null;
  return (
    <View style={[styles.box, { borderColor: color }]}>
      <View style={styles.steps}>
        <View style={[styles.line, { backgroundColor: color }]} />
        {steps.slice(0, STEPS).map(({ icon, description }) => (
          <View key={description} style={styles.step}>
            <View style={[styles.mark, { backgroundColor: color }]}>
              <Image source={icon} fit="contain" style={styles.icon} />
            </View>
            <VelmoraText variant="T11" center>
              {description}
            </VelmoraText>
          </View>
        ))}
      </View>
      {footer ? (
        <VelmoraText variant="T11" center color={palette.grey_7}>
          {footer}
        </VelmoraText>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { gap: 12, marginVertical: 8, padding: 12, borderWidth: 1, borderRadius: 6 },
  steps: { flexDirection: 'row' },
  /** Behind the marks, from the middle of the first to that of the last. */
  line: { position: 'absolute', top: 19, start: '17%', end: '17%', height: 2 },
  step: { flex: 1, alignItems: 'center', gap: 6, paddingHorizontal: 4 },
  mark: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
  },
  icon: { width: 22, height: 22 },
});
