import { useEffect, useState } from 'react';

import { errorToast } from '#/core/report';
import { store, useAppSelector } from '#/core/store';
import { customerCountry } from '#/core/store/auth';
import { setCurrentSelectedOrder } from '#/core/store/myAccount';
import { openSheet } from '#/core/sheets';
import { getOrderList, getStoreOrderList } from '#/services/orders';

import { useOrderSwitches } from '../texts';

export type OrderMode = 'online' | 'store';

const PAGE = 5;

async function loadPage(range: string, start: number) {
  const { country } = store.getState().auth;
  const order = { sortBy: 'created_at', orderBy: 'desc' } as const;
  const params = { country, start, range, limit: PAGE, ...order };
  const { success, error } = await getOrderList({ params, isRefresh: start === 0 });
  if (!success) errorToast(error.message);
}

async function loadStoreOrders(mobileNumber?: string | null) {
  const { country } = store.getState().auth;
  // Without a number of their own the service would tell of everybody who gave none.
  if (!mobileNumber) openSheet('updateMobile');
  else await getStoreOrderList({ params: { mobileNumber, country } });
}

/** The customer's orders, those placed online page by page. */
export function useOrderHistory(mode: OrderMode) {
  const { orderFilterValue: range } = useOrderSwitches();
  const mobile = useAppSelector(({ auth }) => customerCountry(auth)?.data?.basicInfo?.mobile);
  const { orderList, storeOrdersList, allOrdersDetails, orderListOffset, orderChanges } =
    useAppSelector((state) => state.myAccount);
  const [attempt, setAttempt] = useState(0);
  const wanted = [mode, mobile, attempt, orderChanges].join();
  const [loaded, setLoaded] = useState('');
  const isLoading = loaded !== wanted;

  useEffect(() => {
    store.dispatch(setCurrentSelectedOrder());
  }, []);
  useEffect(() => {
    let isWanted = true;
    const loading = mode === 'online' ? loadPage(range, 0) : loadStoreOrders(mobile);
    void loading.then(() => isWanted && setLoaded(wanted));
    return () => {
      isWanted = false;
    };
  }, [mode, mobile, range, wanted]);

  const hasMore = mode === 'online' && orderList.length < (allOrdersDetails.recordsTotal ?? 0);
  return {
    orders: mode === 'online' ? orderList : storeOrdersList,
    isLoading,
    hasMore,
    reload: () => setAttempt((count) => count + 1),
    loadMore: () => {
      if (hasMore) void loadPage(range, (orderListOffset + 1) * PAGE);
    },
  };
}
