import type { RootStackRoutes } from '#/core/routes';
import { store } from '#/core/store';
import { customerCountry } from '#/core/store/auth';
import { useAnswer } from '#/core/useAnswer';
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
  const { data, ...rest } = useAnswer(async () => {
    const answer = await lookUp(route);
    // The service may know nothing of it.
    return Object.keys(answer.data ?? {}).length > 0 ? answer : { success: false, data: null };
  }, route.item.referenceNo);
  return { order: data, ...rest };
}
