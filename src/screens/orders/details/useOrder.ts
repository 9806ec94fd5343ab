import { findMobileByCountry } from '#/core/format';
import type { RootStackRoutes } from '#/core/routes';
import { store } from '#/core/store';
import { useAnswer } from '#/core/useAnswer';
import { getOrderDetails, getOrdersDetalsForCnc, getStoreOrderDetails } from '#/services/orders';

type OrderRoute = RootStackRoutes['MyOrderDetails'];

/** Asks the service that knows this kind of order. */
function lookUp({ item, isCnc, isStoreOrder, awsNo }: OrderRoute) {
  const { country, userProfile } = store.getState().auth;
  if (isCnc) return getOrdersDetalsForCnc({ awsNo: awsNo ?? '' });
  if (!isStoreOrder) return getOrderDetails({ country, referenceNo: item.referenceNo });
  const mobile = findMobileByCountry(userProfile, country) ?? '';
  return getStoreOrderDetails({ country, soNumber: item.referenceNo, mobile });
}

/** The order of the route. One that is shown stays when looking it up again fails. */
export function useOrder(route: OrderRoute) {
  const { data, ...rest } = useAnswer(async () => {
    const { success, data: order, error } = await lookUp(route);
    const isFound = Object.keys(order ?? {}).length > 0;
    // With words of its own the service says that there is no such order for this customer.
    const isAnswered = success || (!!error.message && !error.status);
    return { success: isAnswered, data: isAnswered ? { order: isFound ? order : null } : null };
  }, route.item.referenceNo);
  return { order: data?.order ?? undefined, isUnknown: data?.order === null, ...rest };
}
