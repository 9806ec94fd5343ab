import { countryList } from '#/core/constants/countries';
import type { ReturnRecord, TrackedShipment } from '#/core/records/orders';
import { getSignedInCustomer } from '#/services/customer';
import { getOrdersDataForTracking } from '#/services/orders';
import { getReturnData } from '#/services/returns';

/** The numbers of orders and returns in progress, in all countries. */
export async function findOpenOrdersAndReturns(): Promise<string[]> {
  const { _id: customer_id } = (await getSignedInCustomer()) ?? {};
  const findInCountry = async (country: string) => {
    const firstPage = { start: 0, limit: 10, country };
    const [shipments, returns] = await Promise.all([
      getOrdersDataForTracking({ country }),
      customer_id ? getReturnData({ customer_id, ...firstPage }) : undefined,
    ]);
    return [
      ...(shipments.data ?? []).filter(isUndelivered).map(({ OrderNumber }) => OrderNumber),
      ...(returns?.data ?? [])
        .filter(isReturnOpen)
        .map((record) => record.returnDetails?.returnReference),
    ];
  };
  const numbers = await Promise.all(countryList.map(({ isoCode }) => findInCountry(isoCode)));
  return [...new Set(numbers.flat())].filter((number) => number !== undefined);
}

const isUndelivered = ({ trackingInfo }: TrackedShipment) =>
  !trackingInfo?.some(({ statusCode }) => statusCode === 'delivered');

const isReturnOpen = ({ returnDetails }: ReturnRecord) =>
  !/^\s*(completed|cancell?ed|rejected)\s*$/i.test(returnDetails?.returnStatus ?? '');
