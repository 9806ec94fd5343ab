import { StyleSheet, View } from 'react-native';

import { outline, palette, SmallButton, VelmoraText } from '#/components';
import { navigate } from '#/core/routes';
import { useAppSelector } from '#/core/store';
import { AddressRows } from '#/screens/address/card/AddressRows';

import type { Checkout } from '../useCheckout';
import { useCheckoutTexts } from '../texts';

interface ShipToHeaderProps {
  label: string;
  buttonLabel?: string;
  onPress?: () => void;
}

export const ShipToHeader = ({ label, buttonLabel, onPress }: ShipToHeaderProps) => (
  <View style={styles.header}>
    <VelmoraText variant="small" mediumText color={palette.black_3} accessibilityRole="header">
      {label}
    </VelmoraText>
    {buttonLabel ? <SmallButton label={buttonLabel} onPress={onPress} /> : null}
  </View>
);

/** The delivery address with a button to change it. */
export function ShipTo({ cart, destination: { address, isClickAndCollect } }: Checkout) {
  const texts = useCheckoutTexts();
  const isSignedIn = useAppSelector((state) => !!state.auth.authToken);
  const isUndeliverable = cart.cartMeta?.sellers?.some(
    ({ shippingAllowed }) => shippingAllowed === false,
  );
  const changeAddress = () => {
    if (isSignedIn) navigate('AddressListing', { itemId: address?._id ?? undefined });
    else navigate('AddressInput', { isEditAddress: true, item: address });
  };
  if (isClickAndCollect) return null;
  return (
    <View style={styles.block}>
      <ShipToHeader
        label={texts.shipTo}
        buttonLabel={isSignedIn ? texts.change : texts.editLabel}
        onPress={changeAddress}
      />
      {address && (
        <View style={styles.card}>
          <AddressRows address={address} isUndeliverable={isUndeliverable} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 12, padding: 16, backgroundColor: palette.white },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  card: outline(),
});
