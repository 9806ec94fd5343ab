import { StyleSheet, View, type ViewStyle } from 'react-native';

import { palette, useLanguage, VelmoraText } from '#/components';
import { Image } from '#/platform/image';

import type { BnplProviderConfig } from './provider';

const STEPS = 3;

/** The three steps of paying in instalments. The first one is on the right in every language. */
export function PaySteps({
  steps = [],
  color = palette.grey_7,
  footer,
}: Pick<BnplProviderConfig, 'steps' | 'color' | 'footer'>) {
  const direction = useLanguage() === 'ar' ? 'row' : 'row-reverse';
  return (
    <View style={styles.content}>
      <View style={{ flexDirection: direction }}>
        <View style={[styles.line, { backgroundColor: color }]} />
        {Array.from({ length: STEPS }, (_, index) => (
          <View key={index} style={styles.step}>
            <View style={[styles.mark, { backgroundColor: color }]}>
              <Image source={steps[index]?.icon} fit="contain" style={styles.icon} />
            </View>
            <VelmoraText variant="T11" center>
              {steps[index]?.description}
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
  content: { gap: 12 },
  /** Connects the centres of the first and the last icon. */
  line: { position: 'absolute', top: 24, start: '17%', end: '17%', height: 1 },
  step: { flex: 1, alignItems: 'center', gap: 6, paddingHorizontal: 4 },
  mark: {
    width: 49,
    height: 49,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 25,
    // The icons are white, and would be invisible in Windows contrast themes.
    forcedColorAdjust: 'none',
  } as ViewStyle,
  icon: { width: 24, height: 24 },
});
