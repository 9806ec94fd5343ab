import { useQuery } from '@tanstack/react-query';

import { findMobileByCountry } from '#/core/format';
import { useQueryKeys } from '#/core/queryKeys';
import type { OrderRecord } from '#/core/records/orders';
import type { RootStackRoutes } from '#/core/routes';
import { store, useAppSelector } from '#/core/store';
import { useMobilePrompt } from '#/screens/account/updateMobile/useMobilePrompt';
import { ignoreEmptyListError } from '#/services/clients/emptyList';
import { type ResultRecord, unwrap } from '#/services/clients/result';
import { getSignedInCustomer } from '#/services/customer';
import { getOrderDetails, getOrdersDetalsForCnc, getStoreOrderDetails } from '#/services/orders';

export type OrderRoute = RootStackRoutes['MyOrderDetails'];

/** Click & collect, online and store orders are loaded from different services. */
export async function loadOrder(route: OrderRoute): Promise<ResultRecord<OrderRecord>> {
  const { item, isCnc, isStoreOrder, awsNo } = route;
  const { country } = store.getState().auth;
  if (isCnc) return getOrdersDetalsForCnc({ awsNo: awsNo ?? '' });
  if (!isStoreOrder) return getOrderDetails({ country, referenceNo: item.referenceNo });
  // Store orders are looked up by mobile number.
  const customer = await getSignedInCustomer();
  if (!customer) return { success: false, data: null, error: { message: '' } };
  const mobile = findMobileByCountry(customer, country);
  // With an empty number, the service could return the order of somebody else.
  if (!mobile) return { success: true, data: {}, error: null };
  return getStoreOrderDetails({ country, soNumber: item.referenceNo, mobile });
}

/** The current data of a shipment, to check whether a change was saved. */
export async function loadShipment(route: OrderRoute, shipmentNo: string) {
  const { data } = await loadOrder(route);
  return data?.shippingItemsInfo?.shipments?.find((each) => each.shipmentNo === shipmentNo);
}

/** Keeps the displayed order if refreshing it fails. */
export function useOrder(route: OrderRoute) {
  const { userProfile, country } = useAppSelector((state) => state.auth);
  const { item, isCnc, isStoreOrder, awsNo } = route;
  const mobile = isStoreOrder && findMobileByCountry(userProfile, country);
  useMobilePrompt(!!isStoreOrder && !!userProfile && !mobile);
  const { data, isLoading, isFetching, isFetchedAfterMount, refetch } = useQuery({
    // Refetches once the number is added.
    queryKey: useQueryKeys().order({
      reference: item.referenceNo,
      isCnc,
      isStoreOrder,
      awsNo,
      mobile,
    }),
    queryFn: async () => {
      const order = await unwrap(loadOrder(route)).catch(ignoreEmptyListError);
      return order && Object.keys(order).length > 0 ? order : null;
    },
  });
  return {
    order: data ?? undefined,
    isNotFound: data === null,
    isLoading,
    isFetching,
    isFetchedAfterMount,
    refetch,
  };
}
