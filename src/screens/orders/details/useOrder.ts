import { findMobileByCountry } from '#/core/format';
import type { OrderRecord } from '#/core/records/orders';
import type { RootStackRoutes } from '#/core/routes';
import { store } from '#/core/store';
import { useQuery } from '#/core/useQuery';
import type { ResultRecord } from '#/services/clients/result';
import { getSignedInCustomer } from '#/services/customer';
import { getOrderDetails, getOrdersDetalsForCnc, getStoreOrderDetails } from '#/services/orders';

export type OrderRoute = RootStackRoutes['MyOrderDetails'];

/** Asks the service that knows this kind of order. */
export async function loadOrder(route: OrderRoute): Promise<ResultRecord<OrderRecord>> {
  const { item, isCnc, isStoreOrder, awsNo } = route;
  const { country } = store.getState().auth;
  if (isCnc) return getOrdersDetalsForCnc({ awsNo: awsNo ?? '' });
  if (!isStoreOrder) return getOrderDetails({ country, referenceNo: item.referenceNo });
  // The stores know their customers by their numbers.
  const customer = await getSignedInCustomer();
  if (!customer) return { success: false, data: null, error: { message: '' } };
  const mobile = findMobileByCountry(customer, country) ?? '';
  return getStoreOrderDetails({ country, soNumber: item.referenceNo, mobile });
}

/** The order of the route. One that is shown stays when looking it up again fails. */
export function useOrder(route: OrderRoute) {
  const { data, ...rest } = useQuery(async () => {
    const { success, data: order, error } = await loadOrder(route);
    const isFound = Object.keys(order ?? {}).length > 0;
    // With words of its own the service says that there is no such order for this customer.
    const isAnswered = success || (!!error.message && !error.status);
    return { success: isAnswered, data: isAnswered ? { order: isFound ? order : null } : null };
  }, route.item.referenceNo);
  return { order: data?.order ?? undefined, isNotFound: data?.order === null, ...rest };
}
