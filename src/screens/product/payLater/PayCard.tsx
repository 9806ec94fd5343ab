import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { applyShadow, Icon, palette, Touchable, VelmoraText } from '#/components';
import { Image } from '#/platform/image';

import { PaySteps } from './PaySteps';
import { type Amount, type BnplProviderConfig, formatPayLaterHeader } from './provider';

interface PayCardProps {
  provider: BnplProviderConfig;
  /** The total, before it’s split into instalments. */
  amount: Amount;
}

/** The instalments of a provider. Expands to show the steps. */
export function PayCard({ provider, amount }: PayCardProps) {
  const [isOpen, setOpen] = useState(false);
  const { color = palette.orange, headerColor = palette.white, useNonSvgImg, svgIcon } = provider;
  const label = formatPayLaterHeader(provider, amount);
  return (
    <View style={[styles.card, { borderColor: color }]}>
      <Touchable
        label={label}
        accessibilityState={{ expanded: isOpen }}
        onPress={() => setOpen(!isOpen)}
        style={[styles.header, isOpen && { backgroundColor: headerColor }]}
      >
        <Image source={useNonSvgImg || svgIcon} fit="contain" style={styles.logo} />
        <VelmoraText variant="T12" color={palette.black_3} style={styles.title}>
          {label}
        </VelmoraText>
        <View style={styles.circle}>
          <Icon name="chevronDown" size={18} color={color} style={isOpen && styles.up} />
        </View>
      </Touchable>
      {isOpen && (
        <View style={styles.content}>
          <PaySteps {...provider} color={color} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { borderWidth: 1, borderRadius: 4, overflow: 'hidden', backgroundColor: palette.white },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 7,
    paddingVertical: 8,
  },
  logo: { width: 55, height: 18 },
  title: { flex: 1 },
  circle: {
    width: 30,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 15,
    backgroundColor: palette.white,
    ...applyShadow(),
  },
  up: { transform: [{ rotate: '180deg' }] },
  content: { padding: 10 },
});
