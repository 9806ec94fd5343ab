import { StyleSheet } from 'react-native';

import { Icon, Touchable, VelmoraText } from '#/components';
import { PAGE } from '#/core/constants/componentKeys/home';
import { SCREEN_NAME_HOME } from '#/core/constants/screens';
import { getDefaultAddress } from '#/core/format';
import { navigate } from '#/core/routes';
import { useSwitches, useTexts } from '#/core/settings';
import { store, useAppSelector } from '#/core/store';
import { setMapModalVisible } from '#/core/store/general';

const defaults = { deliverTo: 'Deliver to', selectLocation: 'Select Location to deliver' };
const switches = { hideLoactionSelectionStrip: false };

/** Where the shopper's things would be delivered. Only the UAE delivers by area. */
export function ChooseLocationStrip() {
  const texts = useTexts(SCREEN_NAME_HOME, PAGE, defaults);
  const { hideLoactionSelectionStrip } = useSwitches(SCREEN_NAME_HOME, PAGE, switches);
  const country = useAppSelector(({ auth }) => auth.country);
  const address = useAppSelector(({ auth, general }) =>
    auth.authToken
      ? getDefaultAddress(auth.userProfile)?.mapData
      : general.currentGuestAddress.mapData,
  );
  if (country !== 'ae' || hideLoactionSelectionStrip) return null;
  return (
    <Touchable
      label={address ? `${texts.deliverTo} ${address}` : texts.selectLocation}
      onPress={chooseLocation}
      style={styles.strip}
    >
      <Icon name="chevronDown" size={13} />
      {address ? (
        <VelmoraText variant="T13" bold numberOfLines={1} style={styles.address}>
          {texts.deliverTo} <VelmoraText variant="T13">{address}</VelmoraText>
        </VelmoraText>
      ) : (
        <VelmoraText variant="T14">{texts.selectLocation}</VelmoraText>
      )}
    </Touchable>
  );
}

function chooseLocation() {
  const { authToken, userProfile } = store.getState().auth;
  if (!authToken) store.dispatch(setMapModalVisible(true));
  else if (getDefaultAddress(userProfile)) navigate('AddressListing', { comeFromHome: true });
  else navigate('AddressInput', { comeFromHome: true });
}

const styles = StyleSheet.create({
  strip: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    paddingHorizontal: 12,
  },
  address: { flexShrink: 1 },
});
