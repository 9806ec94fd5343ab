import { useEffect } from 'react';

import { findMobileByCountry } from '#/core/format';
import { openSheet } from '#/core/sheets';
import { store, useAppSelector } from '#/core/store';
import { setInitialOrderDetails } from '#/core/store/myAccount';
import { useQuery } from '#/core/useQuery';
import { useInfiniteQuery, uniqueBy } from '#/core/useInfiniteQuery';
import { getSignedInCustomer } from '#/services/customer';
import { getOrderList, getStoreOrderList } from '#/services/orders';

import { useOrderConfig } from '../texts';

const PAGE_SIZE = 5;

/** What the customer ordered online, page by page. The next visit begins with the latest of it. */
export function useOnlineOrders() {
  const { orderFilterValue: range } = useOrderConfig();
  const country = useAppSelector((state) => state.auth.country);
  const latest = useAppSelector((state) => state.myAccount.orderList);
  const newestFirst = { sortBy: 'created_at', orderBy: 'desc' } as const;
  const { pages, ...list } = useInfiniteQuery(
    (page) =>
      getOrderList({ country, range, start: page * PAGE_SIZE, limit: PAGE_SIZE, ...newestFirst }),
    {
      queryKey: range,
      total: ({ recordsTotal = 0 }) => Math.ceil(recordsTotal / PAGE_SIZE),
      onPageSettled: (page, data) => {
        if (page === 0 && data) store.dispatch(setInitialOrderDetails(data));
      },
    },
  );
  const orders = pages.length > 0 ? pages.flatMap(({ orderList }) => orderList) : latest;
  return { ...list, orders: uniqueBy(orders, ({ referenceNo }) => referenceNo) };
}

/** What the customer bought in the stores, which know them by their mobile number. */
export function useStoreOrders() {
  const { userProfile, country } = useAppSelector((state) => state.auth);
  // The same digits are another person's in another country.
  const mobileNumber = findMobileByCountry(userProfile, country);
  const isWithoutNumber = !!userProfile && !mobileNumber;
  useEffect(() => {
    if (isWithoutNumber) openSheet('updateMobile');
  }, [isWithoutNumber]);

  const { data, isLoading, refresh } = useQuery(async () => {
    if (!(await getSignedInCustomer())) return { success: false, data: null };
    // Without a number of their own the service would tell of everybody who gave none.
    return mobileNumber
      ? getStoreOrderList({ mobileNumber, country })
      : { success: true, data: [] };
  }, mobileNumber ?? '');
  return { orders: data ?? [], isLoading, hasFailed: !data && !isLoading, refresh };
}
