import { StyleSheet } from 'react-native';

import { Loader, palette, Touchable, VelmoraText } from '#/components';
import { SignInMark } from '#/components/icon/SignInMark';

import type { Checkout } from '../../checkout';
import { useBankOffer } from '../card/bankOffer';

/** The phone's own wallet wants its mark on the button. */
export function ApplePayButton({ canPlace, busy, order }: Checkout) {
  useBankOffer();
  return (
    <Touchable
      label="Apple Pay"
      disabled={!canPlace}
      accessibilityState={{ disabled: !canPlace, busy: busy === 'placing' }}
      onPress={order}
      style={[styles.button, !canPlace && !busy && styles.closed]}
    >
      {busy === 'placing' ? (
        <Loader size="sm" color={palette.white} />
      ) : (
        <>
          <SignInMark provider="apple" size={22} color={palette.white} />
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
  closed: { backgroundColor: palette.grey_9 },
});
