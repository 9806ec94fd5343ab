import { useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';

import { findMobileByCountry } from '#/core/format';
import { useQueryKeys } from '#/core/queryKeys';
import { store, useAppSelector } from '#/core/store';
import { setInitialOrderDetails } from '#/core/store/myAccount';
import { uniqueBy, usePaginatedQuery } from '#/core/usePaginatedQuery';
import { usePullToRefresh } from '#/core/usePullToRefresh';
import { useMobilePrompt } from '#/screens/account/updateMobile/useMobilePrompt';
import { unwrap } from '#/services/clients/result';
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
  const list = usePaginatedQuery({
    queryKey: useQueryKeys().onlineOrders(range),
    fetchPage: (page) =>
      unwrap(
        getOrderList({
          country,
          range,
          start: page * PAGE_SIZE,
          limit: PAGE_SIZE,
          ...newestFirst,
        }),
      ),
    getPageCount: ({ recordsTotal = 0 }) => Math.ceil(recordsTotal / PAGE_SIZE),
  });
  const [firstPage] = list.pages;
  useEffect(() => {
    if (firstPage) store.dispatch(setInitialOrderDetails(firstPage));
  }, [firstPage]);
  const orders = firstPage ? list.pages.flatMap(({ orderList }) => orderList) : storedOrders;
  return { ...list, orders: uniqueBy(orders, ({ referenceNo }) => referenceNo) };
}

/** Store orders are looked up by mobile number, so customers without one are prompted to add it. */
export function useStoreOrders() {
  const { userProfile, country } = useAppSelector((state) => state.auth);
  // The same number may belong to somebody else in another country.
  const mobileNumber = findMobileByCountry(userProfile, country);
  useMobilePrompt(!!userProfile && !mobileNumber);

  const { data, isLoading, isLoadingError, refetch } = useQuery({
    queryKey: useQueryKeys().storeOrders(mobileNumber),
    queryFn: async () => {
      if (!(await getSignedInCustomer())) throw new Error('The profile could not be loaded');
      // With an empty number, the service would return the orders of everyone without one.
      return mobileNumber ? unwrap(getStoreOrderList({ mobileNumber, country })) : [];
    },
  });
  return {
    orders: data ?? [],
    isLoading,
    hasFailed: isLoadingError,
    retry: refetch,
    ...usePullToRefresh(refetch),
  };
}
