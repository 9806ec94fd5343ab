import { countryList } from '#/core/constants/countries';
import type { ReturnRecord, TrackedShipment } from '#/core/records/orders';
import { getSignedInCustomer } from '#/services/customer';
import { getOrdersDataForTracking } from '#/services/orders';
import { getReturnData } from '#/services/returns';

/** The numbers of a customer's orders and returns that are not over yet, in every country. */
export async function findOpenOrdersAndReturns(): Promise<string[]> {
  const { _id: customer_id } = (await getSignedInCustomer()) ?? {};
  const inCountry = async (country: string) => {
    const firstPage = { start: 0, limit: 10, country };
    const [shipments, returns] = await Promise.all([
      getOrdersDataForTracking({ country }),
      customer_id ? getReturnData({ customer_id, ...firstPage }) : undefined,
    ]);
    return [
      ...(shipments.data ?? []).filter(isComing).map(({ OrderNumber }) => OrderNumber),
      ...(returns?.data ?? []).filter(isOpen).map((each) => each.returnDetails?.returnReference),
    ];
  };
  const found = await Promise.all(countryList.map(({ isoCode }) => inCountry(isoCode)));
  return [...new Set(found.flat())].filter((number) => number !== undefined);
}

const isComing = ({ trackingInfo }: TrackedShipment) =>
  !trackingInfo?.some(({ statusCode }) => statusCode === 'delivered');

const isOpen = ({ returnDetails }: ReturnRecord) =>
  !/^\s*(completed|cancell?ed|rejected)\s*$/i.test(returnDetails?.returnStatus ?? '');
