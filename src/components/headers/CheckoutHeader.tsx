import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { palette } from '../theme/palette';
import { BackButton } from './BackButton';

interface CheckoutHeaderProps {
  mainIcon: ReactNode;
  hasBackButton?: boolean;
}

/** A white bar with a centred image and a shadow at the bottom. */
export const CheckoutHeader = ({ mainIcon, hasBackButton = false }: CheckoutHeaderProps) => (
  <View style={styles.clip}>
    <View style={styles.bar}>
      {mainIcon}
      {hasBackButton && (
        <View style={styles.back}>
          <BackButton />
        </View>
      )}
    </View>
  </View>
);

const styles = StyleSheet.create({
  // Leaves room for the shadow, which overlaps the content below.
  clip: { overflow: 'hidden', paddingBottom: 5, marginBottom: -5, pointerEvents: 'box-none' },
  bar: {
    alignItems: 'center',
    paddingVertical: 22.75,
    paddingHorizontal: 50,
    backgroundColor: palette.white,
    shadowColor: '#000',
    shadowOffset: { width: 1, height: 1 },
    shadowOpacity: 0.2,
    elevation: 6,
  },
  back: { position: 'absolute', top: 0, bottom: 0, start: 24, justifyContent: 'center' },
});
