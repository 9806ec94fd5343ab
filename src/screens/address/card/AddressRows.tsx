import { StyleSheet, View } from 'react-native';

import { Icon, palette, useAnnounced, VelmoraText } from '#/components';
import { isAbroad } from '#/core/address';
import { MY_CART_PRODUCT_CARD } from '#/core/constants/componentKeys';
import { SCREEN_NAME_MY_CART } from '#/core/constants/screens';
import { inOwnDirection } from '#/core/format';
import type { Address } from '#/core/records/address';
import { useSwitches } from '#/core/settings';
import { useAppSelector } from '#/core/store';

import { useAddressTexts } from '../texts';

const switches = { showAddressWarning: false };

interface AddressRowsProps {
  address: Address;
  /** One of the cart's sellers does not deliver there. */
  isOutOfReach?: boolean;
}

/** Who lives where, and whether everything in the cart can be delivered there. */
export function AddressRows({ address, isOutOfReach = false }: AddressRowsProps) {
  const texts = useAddressTexts();
  const { showAddressWarning } = useSwitches(SCREEN_NAME_MY_CART, MY_CART_PRODUCT_CARD, switches);
  const country = useAppSelector(({ auth }) => auth.country);
  const inCart = useAppSelector(({ cart }) => cart.cartData.shippingAddress?.address1);
  const refused = isAbroad(address, country)
    ? placeOf(address)
    : isOutOfReach && showAddressWarning && inCart;
  const isRefused = !!refused;
  const warning = isRefused
    ? texts.deliveryErrorMesssage.replace('{address}', () => inOwnDirection(refused))
    : undefined;
  useAnnounced(warning);
  return (
    <View style={styles.rows}>
      <AddressRow label={texts.name} value={nameOf(address)} isStrong />
      <AddressRow label={texts.address} value={placeOf(address)} isRefused={isRefused} />
      <AddressRow label={texts.phoneNumber} value={address.telephone ?? ''} />
      {isRefused && (
        <View style={styles.warning}>
          <Icon name="warning" size={18} color={palette.error} />
          <VelmoraText variant="T12" style={styles.fill}>
            {warning}
          </VelmoraText>
        </View>
      )}
    </View>
  );
}

export const nameOf = ({ firstName, lastName }: Address) =>
  [firstName, lastName].filter(Boolean).join(' ');

export const placeOf = ({ flatNo, address1 }: Address) =>
  [flatNo, address1].filter(Boolean).join(', ');

interface RowProps {
  label: string;
  value: string;
  isStrong?: boolean;
  isRefused?: boolean;
}

export const AddressRow = ({ label, value, isStrong, isRefused }: RowProps) => (
  <View style={styles.row}>
    <VelmoraText variant="T13" color={palette.grey_7} style={styles.label}>
      {label}
    </VelmoraText>
    <VelmoraText
      variant="T13"
      mediumText={isStrong}
      color={isRefused ? palette.error : undefined}
      style={[styles.value, isRefused && styles.refused]}
    >
      {value}
    </VelmoraText>
  </View>
);

const styles = StyleSheet.create({
  fill: { flex: 1 },
  rows: { gap: 8, padding: 12 },
  row: { flexDirection: 'row', gap: 8 },
  label: { flex: 1, minWidth: 92 },
  value: { flex: 3 },
  refused: { opacity: 0.5 },
  warning: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    padding: 8,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: palette.error,
  },
});
