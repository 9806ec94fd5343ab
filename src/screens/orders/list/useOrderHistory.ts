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

/**
 * Loads the online orders page by page. The first page is stored, to show it immediately on the
 * next visit.
 */
export function useOnlineOrders() {
  const { orderFilterValue: range } = useOrderConfig();
  const country = useAppSelector((state) => state.auth.country);
  const storedOrders = useAppSelector((state) => state.myAccount.orderList);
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
  const orders = pages.length > 0 ? pages.flatMap(({ orderList }) => orderList) : storedOrders;
  return { ...list, orders: uniqueBy(orders, ({ referenceNo }) => referenceNo) };
}

/** Store orders are looked up by mobile number, so customers without one are asked to add it. */
export function useStoreOrders() {
  const { userProfile, country } = useAppSelector((state) => state.auth);
  // The same number may belong to somebody else in another country.
  const mobileNumber = findMobileByCountry(userProfile, country);
  const hasNoMobile = !!userProfile && !mobileNumber;
  useEffect(() => {
    if (hasNoMobile) openSheet('updateMobile');
  }, [hasNoMobile]);

  const { data, isLoading, refresh } = useQuery(async () => {
    if (!(await getSignedInCustomer())) return { success: false, data: null };
    // Without a number, the service would return the orders of every customer without one.
    return mobileNumber
      ? getStoreOrderList({ mobileNumber, country })
      : { success: true, data: [] };
  }, mobileNumber ?? '');
  return { orders: data ?? [], isLoading, hasFailed: !data && !isLoading, refresh };
}
