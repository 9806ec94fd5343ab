import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import {
  Icon,
  MainButton,
  palette,
  Screen,
  Seperator,
  Touchable,
  VelmoraHeader,
  VelmoraText,
} from '#/components';
import { getDefaultAddress } from '#/core/address';
import type { CustomerAddress } from '#/core/records/customer';
import { errorToast } from '#/core/report';
import { goBack, push, createScreenCheck, useParams } from '#/core/routes';
import { useAppSelector } from '#/core/store';
import { useAsyncAction } from '#/core/useAsyncAction';
import { reloadCustomerProfile, setDefaultAddress } from '#/services/customer';

import { BottomArea } from '../BottomArea';
import { updateCartAddress } from '../updateCartAddress';
import { AddressBody } from '../card/AddressBody';
import { CustomerProfileLoader } from '../CustomerProfileLoader';
import { useAddressTexts } from '../texts';

/**
 * Lists the saved addresses. Confirming one makes it the default and the cart’s shipping address.
 */
export function AddressListingScreen() {
  const { comeFromSettings, comeFromHome } = useParams<'AddressListing'>() ?? {};
  const texts = useAddressTexts();
  const isSignedIn = useAppSelector((state) => !!state.auth.authToken);
  const profile = useAppSelector((state) => state.auth.userProfile);
  const defaultAddress = getDefaultAddress(profile);
  const addresses = sortDefaultFirst(profile?.address ?? [], defaultAddress);
  const [selectedId, setSelectedId] = useState<string | null>();
  const selected = addresses.find(({ _id }) => _id === selectedId) ?? defaultAddress;
  const [isBusy, confirm] = useAsyncAction(setDeliveryAddress);

  const renderAddresses = () => (
    <ScrollView bounces={false}>
      <View
        accessibilityRole="radiogroup"
        accessibilityLabel={texts.headerMobile}
        style={styles.list}
      >
        {addresses.map((address) => (
          <AddressBody
            key={address._id}
            address={address}
            isDefault={address === defaultAddress}
            isSelected={address === selected}
            onSelect={() => setSelectedId(address._id)}
            onEdit={() => {
              setSelectedId(address._id);
              push('AddressInput', {
                isEditAddress: true,
                editAddressID: address._id ?? undefined,
                item: address,
                comeFromSettings,
              });
            }}
          />
        ))}
        <AddShippingAddress
          label={texts.addressInputLabel}
          onAddButtonPress={() => {
            // A new address becomes the default, which is selected unless another one was tapped.
            setSelectedId(undefined);
            push('AddressInput', { fromAddNewAddress: true, comeFromSettings, comeFromHome });
          }}
        />
      </View>
    </ScrollView>
  );
  return (
    <Screen
      header={
        <>
          <VelmoraHeader
            type="profile_header"
            showBackButton
            header={texts.headerMobile}
            description={texts.descriptionMobile}
          />
          <Seperator />
        </>
      }
      footer={
        <BottomArea>
          <MainButton
            label={texts.confirm}
            processing={isBusy}
            disabled={isBusy || !selected}
            backgroundColor={selected ? palette.black : palette.disabled_button_color}
            onPress={() => selected && confirm(selected)}
          />
        </BottomArea>
      }
    >
      {isSignedIn ? (
        <CustomerProfileLoader>{renderAddresses}</CustomerProfileLoader>
      ) : (
        renderAddresses()
      )}
    </Screen>
  );
}

async function setDeliveryAddress(address: CustomerAddress) {
  const isStillOpen = createScreenCheck();
  const { success } = await setDefaultAddress(address._id ?? '');
  if (!success) return errorToast();
  const [isCartUpdated] = await Promise.all([updateCartAddress(address), reloadCustomerProfile()]);
  if (isCartUpdated && isStillOpen()) goBack();
}

const sortDefaultFirst = (
  addresses: (CustomerAddress | null)[],
  first: CustomerAddress | null | undefined,
) => [first, ...addresses.filter((address) => address !== first)].filter((each) => !!each);

interface AddShippingAddressProps {
  label: string;
  onAddButtonPress: () => void;
}

const AddShippingAddress = ({ label, onAddButtonPress }: AddShippingAddressProps) => (
  <Touchable label={label} onPress={onAddButtonPress} style={styles.add}>
    <Icon name="plus" size={20} />
    <VelmoraText variant="T14">{label}</VelmoraText>
  </Touchable>
);

const styles = StyleSheet.create({
  list: { gap: 14, padding: 16 },
  add: {
    minHeight: 72,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: 8,
    borderColor: palette.grey_2,
  },
});
