import { StyleSheet, View } from 'react-native';

import { Icon, palette, useAccessibilityAnnouncement, VelmoraText } from '#/components';
import { isAbroad, joinAddress } from '#/core/address';
import { MY_CART_PRODUCT_CARD } from '#/core/constants/componentKeys';
import { SCREEN_NAME_MY_CART } from '#/core/constants/screens';
import { isolateBidi } from '#/core/format';
import type { Address } from '#/core/records/address';
import { useConfig } from '#/core/settings';
import { useAppSelector } from '#/core/store';

import { useAddressTexts } from '../texts';

const defaultConfig = { showAddressWarning: false };

interface AddressRowsProps {
  address: Address;
  /** One of the cart’s sellers doesn’t deliver to this address. */
  isUndeliverable?: boolean;
}

/** Name, address and phone number, with a warning if we can’t deliver there. */
export function AddressRows({ address, isUndeliverable = false }: AddressRowsProps) {
  const texts = useAddressTexts();
  const { showAddressWarning } = useConfig(
    SCREEN_NAME_MY_CART,
    MY_CART_PRODUCT_CARD,
    defaultConfig,
  );
  const country = useAppSelector(({ auth }) => auth.country);
  const cartAddress = useAppSelector(({ cart }) => cart.cartData.shippingAddress?.address1);
  const undeliverableAddress = isAbroad(address, country)
    ? formatStreetAddress(address)
    : isUndeliverable && showAddressWarning && cartAddress;
  const hasWarning = !!undeliverableAddress;
  const warning = hasWarning
    ? texts.deliveryErrorMesssage.replace('{address}', () => isolateBidi(undeliverableAddress))
    : undefined;
  useAccessibilityAnnouncement(warning);
  return (
    <View style={styles.rows}>
      <AddressRow label={texts.name} value={formatFullName(address)} isBold />
      <AddressRow
        label={texts.address}
        value={formatStreetAddress(address)}
        isInvalid={hasWarning}
      />
      <AddressRow label={texts.phoneNumber} value={address.telephone ?? ''} />
      {hasWarning && (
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

export const formatFullName = ({ firstName, lastName }: Address) =>
  [firstName, lastName].filter(Boolean).join(' ');

export const formatStreetAddress = ({ flatNo, address1 }: Address) => joinAddress(flatNo, address1);

interface RowProps {
  label: string;
  value: string;
  isBold?: boolean;
  isInvalid?: boolean;
}

export const AddressRow = ({ label, value, isBold, isInvalid }: RowProps) => (
  <View style={styles.row}>
    <VelmoraText variant="T13" color={palette.grey_7} style={styles.label}>
      {label}
    </VelmoraText>
    <VelmoraText
      variant="T13"
      mediumText={isBold}
      color={isInvalid ? palette.error : undefined}
      style={[styles.value, isInvalid && styles.undeliverable]}
    >
      {value}
    </VelmoraText>
  </View>
);

const styles = StyleSheet.create({
  fill: { flex: 1 },
  rows: { gap: 8, padding: 12 },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  label: { flex: 1, minWidth: 92 },
  value: { flex: 3, minWidth: 90 },
  undeliverable: { opacity: 0.5 },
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
