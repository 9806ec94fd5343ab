import { useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';

import { env } from '#/core/config/env';
import { PAGE } from '#/core/constants/componentKeys/home';
import { SCREEN_NAME_HOME } from '#/core/constants/screens';
import { useQueryKeys } from '#/core/queryKeys';
import { readConfig, useTexts } from '#/core/settings';
import { store, useAppSelector } from '#/core/store';
import { setMapModalVisible, setValidExpressDeliveryArea } from '#/core/store/general';
import { unwrap } from '#/services/clients/result';
import { getExpressDeliveryAreas } from '#/services/location';

import { MapModal } from '../map/MapModal';
import { getCoordinates } from '../map/place';
import { useCountryCentre } from '../map/useCountryCentre';
import { saveGuestLocation } from './guestAddress';

const defaults = {
  mapconfirmlabel: 'CONFIRM',
  addressUpdatedSuccessFully: 'Address updated successfully',
};

/**
 * Mounted once for the whole app: loads the express delivery areas, and shows the map on which
 * guests select their location.
 */
export function GeneralDataSource() {
  const texts = useTexts(SCREEN_NAME_HOME, PAGE, defaults);
  const isMapOpen = useAppSelector(({ general }) => general.mapModalVisible);
  const address = useAppSelector(({ general }) => general.currentGuestAddress);
  const centre = useCountryCentre();

  const { data: areas } = useQuery({
    queryKey: useQueryKeys().deliveryAreas,
    queryFn: () => unwrap(loadDeliveryAreas()),
  });
  useEffect(() => {
    if (areas) store.dispatch(setValidExpressDeliveryArea(areas));
  }, [areas]);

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

const defaultConfig = { getValidAreaForExpressDeliveryAreaUrl: env.DELIVERY_AREAS_URL };

function loadDeliveryAreas() {
  const { getValidAreaForExpressDeliveryAreaUrl: url } = readConfig(
    SCREEN_NAME_HOME,
    PAGE,
    defaultConfig,
  );
  return getExpressDeliveryAreas(url);
}
