import { useQuery } from '@tanstack/react-query';

import { findMobileByCountry } from '#/core/format';
import { useQueryKeys } from '#/core/queryKeys';
import type { OrderRecord } from '#/core/records/orders';
import type { RootStackRoutes } from '#/core/routes';
import { store, useAppSelector } from '#/core/store';
import { useMobilePrompt } from '#/screens/account/updateMobile/useMobilePrompt';
import { type ResultRecord, unwrap } from '#/services/clients/result';
import { getSignedInCustomer } from '#/services/customer';
import { getOrderDetails, getOrdersDetalsForCnc, getStoreOrderDetails } from '#/services/orders';

export type OrderRoute = RootStackRoutes['MyOrderDetails'];

/** Click & collect, online and store orders are loaded from different services. */
export async function loadOrder(route: OrderRoute): Promise<ResultRecord<OrderRecord | undefined>> {
  const { item, isCnc, isStoreOrder, awsNo } = route;
  const { country } = store.getState().auth;
  if (isCnc) return getOrdersDetalsForCnc({ awsNo: awsNo ?? '' });
  if (!isStoreOrder) return getOrderDetails({ country, referenceNo: item.referenceNo });
  // Store orders are looked up by mobile number. With an empty one, the service could return the
  // order of somebody else.
  const mobile = findMobileByCountry(await getSignedInCustomer(), country);
  if (!mobile) return { success: false, data: null, error: { message: '' } };
  return getStoreOrderDetails({ country, soNumber: item.referenceNo, mobile });
}

/** Keeps the displayed order if refreshing it fails. */
export function useOrder(route: OrderRoute) {
  const { userProfile, country } = useAppSelector((state) => state.auth);
  const { item, isCnc, isStoreOrder, awsNo } = route;
  const mobile = isStoreOrder && findMobileByCountry(userProfile, country);
  useMobilePrompt(!!isStoreOrder && !!userProfile && !mobile);
  const {
    data: order,
    isLoading,
    refetch,
  } = useQuery({
    // Refetches once the number is added.
    queryKey: useQueryKeys().order({
      reference: item.referenceNo,
      isCnc,
      isStoreOrder,
      awsNo,
      mobile,
    }),
    queryFn: () => unwrap(loadOrder(route)),
  });
  return { order, isLoading, refetch };
}
