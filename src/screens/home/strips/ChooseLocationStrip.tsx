/*
 * Shows where orders will be delivered, and opens the choice of location when pressed. The country
 * in the store and a home setting decide if the strip exists at all; `useDeliveryLocation` then
 * decides between an empty bar, the address and a prompt to select one.
 */
import { StyleSheet, View } from 'react-native';

import { Icon, Touchable, VelmoraText } from '#/components';
import { PAGE } from '#/core/constants/componentKeys/home';
import { SCREEN_NAME_HOME } from '#/core/constants/screens';
import { useConfig, useTexts } from '#/core/settings';
import { useAppSelector } from '#/core/store';
import {
  chooseDeliveryLocation,
  useDeliveryLocation,
} from '#/screens/address/location/deliveryLocation';

const defaults = { deliverTo: 'Deliver to', selectLocation: 'Select Location to deliver' };
const defaultConfig = { hideLoactionSelectionStrip: false };

/** The delivery location. Only the UAE delivers by area. */
export function ChooseLocationStrip() {
  const texts = useTexts(SCREEN_NAME_HOME, PAGE, defaults);
  const { hideLoactionSelectionStrip } = useConfig(SCREEN_NAME_HOME, PAGE, defaultConfig);
  const country = useAppSelector(({ auth }) => auth.country);
  const location = useDeliveryLocation();
  if (country !== 'ae' || hideLoactionSelectionStrip) return null;
  // Keeps the 44 points of height while there is no location object, so that the content below
  // doesn’t jump when it arrives.
  if (!location) return <View style={styles.strip} />;

  // A location without `mapData` gets the prompt to select one instead of an address.
  const address = location.mapData;
  return (
    <Touchable
      label={address ? `${texts.deliverTo} ${address}` : texts.selectLocation}
      onPress={chooseDeliveryLocation}
      style={styles.strip}
    >
      <Icon name="chevronDown" size={13} />
      {address ? (
        <>
          <VelmoraText variant="T13" bold numberOfLines={1} style={styles.label}>
            {texts.deliverTo}
          </VelmoraText>
          <VelmoraText variant="T13" numberOfLines={1} style={styles.address}>
            {address}
          </VelmoraText>
        </>
      ) : (
        <VelmoraText variant="T14">{texts.selectLocation}</VelmoraText>
      )}
    </Touchable>
  );
}

/**
 * A long address is cut off in its one line, while the words before it keep their full width.
 */
const styles = StyleSheet.create({
  strip: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    paddingHorizontal: 12,
  },
  label: { flexShrink: 0 },
  address: { flexShrink: 1 },
});
