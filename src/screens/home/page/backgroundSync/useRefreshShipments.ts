import { useIsFocused } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';

import { PAGE } from '#/core/constants/componentKeys/home';
import { SCREEN_NAME_HOME } from '#/core/constants/screens';
import { useAppState } from '#/core/device';
import { parseDate } from '#/core/format';
import { filterObjectsByStatusCodes, statusMap } from '#/core/orders';
import { useQueryKeys } from '#/core/queryKeys';
import type { TrackedShipment } from '#/core/records/orders';
import { useConfig } from '#/core/settings';
import { store, useAppSelector } from '#/core/store';
import { setOrderDataForTracking } from '#/core/store/orderConfirmation';
import { fetchIntoStore } from '#/services/clients/fetchIntoStore';
import { unwrap } from '#/services/clients/result';
import { getOrdersDataForTracking } from '#/services/orders';

const defaultConfig = { enableTrackingV4: false, deliveryStripValidityInDays: 2 };

/** Refreshes the shipment strip when the home page is focused or the app resumes. */
export function useRefreshShipments() {
  const { enableTrackingV4: isEnabled, deliveryStripValidityInDays: days } = useConfig(
    SCREEN_NAME_HOME,
    PAGE,
    defaultConfig,
  );
  const { authToken, userProfile, country } = useAppSelector(({ auth }) => auth);
  const isInView = [useIsFocused(), useAppState().appState === 'active'].every(Boolean);
  const shouldRefresh = isEnabled && isInView && country === 'ae' && Boolean(authToken);

  useQuery({
    queryKey: useQueryKeys().trackedShipments(userProfile?._id),
    queryFn: () =>
      fetchIntoStore(
        async () => getShipmentsToShow(await unwrap(getOrdersDataForTracking({ country })), days),
        (shipments) => store.dispatch(setOrderDataForTracking(shipments)),
      ),
    enabled: shouldRefresh,
  });
}

/** Shipments in progress, and those delivered in the last `days` days. */
export const getShipmentsToShow = (shipments: TrackedShipment[], days: number) =>
  filterObjectsByStatusCodes(shipments, Object.keys(statusMap)).filter(
    ({ trackingInfo, deliveryDate }) =>
      !deliveryDate ||
      parseDate(deliveryDate).getTime() + days * DAY > Date.now() ||
      // Overdue shipments stay until they’re delivered.
      !trackingInfo?.some(({ statusCode }) => statusCode === 'delivered'),
  );

const DAY = 24 * 60 * 60 * 1000;
