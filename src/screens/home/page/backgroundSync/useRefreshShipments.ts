import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';

import { PAGE } from '#/core/constants/componentKeys/home';
import { SCREEN_NAME_HOME } from '#/core/constants/screens';
import { useAppState } from '#/core/device';
import { filterObjectsByStatusCodes, statusMap } from '#/core/orders';
import type { TrackedShipment } from '#/core/records/orders';
import { useConfig } from '#/core/settings';
import { store, useAppSelector } from '#/core/store';
import { setOrderDataForTracking } from '#/core/store/orderConfirmation';
import { getOrdersDataForTracking } from '#/services/orders';
import { createSessionCheck } from '#/services/session';

const defaultConfig = { enableTrackingV4: false, deliveryStripValidityInDays: 2 };

/** Refreshes the shipment strip when the home page is focused or the app resumes. */
export function useRefreshShipments() {
  const { enableTrackingV4: isEnabled, deliveryStripValidityInDays: days } = useConfig(
    SCREEN_NAME_HOME,
    PAGE,
    defaultConfig,
  );
  const { authToken, userProfile, country } = useAppSelector(({ auth }) => auth);
  const orderChanges = useAppSelector(({ myAccount }) => myAccount.orderChanges);
  const isInView = [useIsFocused(), useAppState().appState === 'active'].every(Boolean);
  const shouldRefresh = isEnabled && isInView && country === 'ae' && Boolean(authToken);

  useEffect(() => {
    if (shouldRefresh) void refresh(days);
  }, [shouldRefresh, days, authToken, userProfile, orderChanges]);
}

async function refresh(days: number) {
  const isCurrentSession = createSessionCheck();
  const { country } = store.getState().auth;
  const { data } = await getOrdersDataForTracking({ country });
  if (!isCurrentSession()) return;
  store.dispatch(setOrderDataForTracking(getShipmentsToShow(data ?? [], days)));
}

/** Shipments in progress, and those delivered in the last `days` days. */
export const getShipmentsToShow = (shipments: TrackedShipment[], days: number) =>
  filterObjectsByStatusCodes(shipments, Object.keys(statusMap)).filter(
    ({ trackingInfo, deliveryDate }) =>
      !deliveryDate ||
      Date.parse(deliveryDate) + days * DAY > Date.now() ||
      // Overdue shipments stay until they're delivered.
      !trackingInfo?.some(({ statusCode }) => statusCode === 'delivered'),
  );

const DAY = 24 * 60 * 60 * 1000;
