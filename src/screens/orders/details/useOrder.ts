import { useEffect, useState } from 'react';

import type { OrderRecord } from '#/core/records/orders';
import type { RootStackRoutes } from '#/core/routes';
import { store, useAppSelector } from '#/core/store';
import { customerCountry } from '#/core/store/auth';
import { getOrderDetails, getOrdersDetalsForCnc, getStoreOrderDetails } from '#/services/orders';

type OrderRoute = RootStackRoutes['MyOrderDetails'];

/** Asks the service that knows this kind of order. */
function lookUp({ item, isCnc, isStoreOrder, awsNo }: OrderRoute) {
  const { auth } = store.getState();
  const { country } = auth;
  if (isCnc) return getOrdersDetalsForCnc({ awsNo: awsNo ?? '' });
  if (!isStoreOrder) return getOrderDetails({ country, referenceNo: item.referenceNo });
  const mobile = customerCountry(auth)?.data?.basicInfo?.mobile ?? '';
  return getStoreOrderDetails({ country, soNumber: item.referenceNo, mobile });
}

/** The order of the route. One that is shown stays when looking it up again fails. */
export function useOrder(route: OrderRoute) {
  const [order, setOrder] = useState<OrderRecord>();
  const [isLoading, setLoading] = useState(true);
  const [attempt, setAttempt] = useState(0);
  const changes = useAppSelector(({ myAccount }) => myAccount.orderChanges);

  useEffect(() => {
    let isWanted = true;
    void lookUp(route).then(({ data }) => {
      if (!isWanted) return;
      if (data && Object.keys(data).length > 0) setOrder(data);
      setLoading(false);
    });
    return () => {
      isWanted = false;
    };
  }, [route, attempt, changes]);

  return {
    order,
    isLoading,
    refresh: () => {
      setLoading(true);
      setAttempt((count) => count + 1);
    },
  };
}
