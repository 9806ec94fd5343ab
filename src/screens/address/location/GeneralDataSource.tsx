import { PAGE } from '#/core/constants/componentKeys/home';
import { SCREEN_NAME_HOME } from '#/core/constants/screens';
import { useTexts } from '#/core/settings';
import { store, useAppSelector } from '#/core/store';
import { setMapModalVisible } from '#/core/store/general';

import { MapModal } from '../map/MapModal';
import { getCoordinates } from '../map/place';
import { useCountryCentre } from '../map/useCountryCentre';
import { saveGuestLocation } from './guestAddress';
import { useDeliveryAreas } from './useDeliveryAreas';

const defaults = {
  mapconfirmlabel: 'CONFIRM',
  addressUpdatedSuccessFully: 'Address updated successfully',
};

/**
 * Mounted once for the whole app: prefetches the express delivery areas, and shows the map on which
 * guests select their location.
 */
export function GeneralDataSource() {
  const texts = useTexts(SCREEN_NAME_HOME, PAGE, defaults);
  const isMapOpen = useAppSelector(({ general }) => general.mapModalVisible);
  const address = useAppSelector(({ general }) => general.currentGuestAddress);
  const centre = useCountryCentre();

  // Product pages need them for their delivery dates.
  useDeliveryAreas();

  return (
    <MapModal
      visible={isMapOpen}
      start={getCoordinates(address) ?? centre}
      buttonLabel={texts.mapconfirmlabel}
      onConfirm={(place) => void saveGuestLocation(place, texts.addressUpdatedSuccessFully)}
      onClose={() => store.dispatch(setMapModalVisible(false))}
    />
  );
}
