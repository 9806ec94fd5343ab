import { StyleSheet } from 'react-native';

import { Loader, palette, Touchable, VelmoraText } from '#/components';
import { SocialLogo } from '#/components/icon/SocialLogo';

import type { PaymentButtonProps } from '../pay';

/** Apple requires its logo on the button. */
export function ApplePayButton({ canPlaceOrder, isPlacing, onPress }: PaymentButtonProps) {
  return (
    <Touchable
      label="Apple Pay"
      disabled={!canPlaceOrder}
      accessibilityState={{ disabled: !canPlaceOrder, busy: isPlacing }}
      onPress={onPress}
      style={[styles.button, !canPlaceOrder && !isPlacing && styles.disabled]}
    >
      {isPlacing ? (
        <Loader size="sm" color={palette.white} />
      ) : (
        <>
          <SocialLogo provider="apple" size={22} color={palette.white} />
          <VelmoraText mediumText color={palette.white}>
            Pay
          </VelmoraText>
        </>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    height: 52,
    flexDirection: 'row',
    gap: 4,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
    backgroundColor: palette.black,
  },
  disabled: { backgroundColor: palette.grey_9 },
});
