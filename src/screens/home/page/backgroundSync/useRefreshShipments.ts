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

const switches = { enableTrackingV4: false, deliveryStripValidityInDays: 2 };

/** Keeps the strip of shipments up to date, whenever the shopper comes back to look. */
export function useRefreshShipments() {
  const { enableTrackingV4: isOn, deliveryStripValidityInDays: days } = useConfig(
    SCREEN_NAME_HOME,
    PAGE,
    switches,
  );
  const { authToken, userProfile, country } = useAppSelector(({ auth }) => auth);
  const changes = useAppSelector(({ myAccount }) => myAccount.orderChanges);
  const isInView = [useIsFocused(), useAppState().appState === 'active'].every(Boolean);
  const isWanted = isOn && isInView && country === 'ae' && Boolean(authToken);

  useEffect(() => {
    if (isWanted) void refresh(days);
  }, [isWanted, days, authToken, userProfile, changes]);
}

async function refresh(days: number) {
  const isCurrentSession = createSessionCheck();
  const { country } = store.getState().auth;
  const { data } = await getOrdersDataForTracking({ country });
  if (!isCurrentSession()) return;
  store.dispatch(setOrderDataForTracking(getShipmentsToShow(data ?? [], days)));
}

/** Those on their way, and those that arrived at most so many days ago. */
export const getShipmentsToShow = (shipments: TrackedShipment[], days: number) =>
  filterObjectsByStatusCodes(shipments, Object.keys(statusMap)).filter(
    ({ trackingInfo, deliveryDate }) =>
      !deliveryDate ||
      Date.parse(deliveryDate) + days * DAY > Date.now() ||
      // One that is late is looked for.
      !trackingInfo?.some(({ statusCode }) => statusCode === 'delivered'),
  );

const DAY = 24 * 60 * 60 * 1000;
