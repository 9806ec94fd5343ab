import { useEffect, useEffectEvent, useState } from 'react';

import { errorToast } from '#/core/report';
import { openSheet } from '#/core/sheets';
import { store, useAppSelector } from '#/core/store';
import { customerCountry } from '#/core/store/auth';
import { setCurrentSelectedOrder } from '#/core/store/myAccount';
import { getOrderList, getStoreOrderList } from '#/services/orders';

import { useOrderSwitches } from '../texts';

export type OrderMode = 'online' | 'store';

const PAGE = 5;

/** Tells whether the page came. */
async function loadPage(range: string, start: number) {
  const { country } = store.getState().auth;
  const order = { sortBy: 'created_at', orderBy: 'desc' } as const;
  const params = { country, start, range, limit: PAGE, ...order };
  return (await getOrderList({ params, isRefresh: start === 0 })).success;
}

async function loadStoreOrders(mobileNumber?: string | null) {
  const { country } = store.getState().auth;
  // Without a number of their own the service would tell of everybody who gave none.
  if (mobileNumber) {
    return (await getStoreOrderList({ params: { mobileNumber, country } })).success;
  }
  openSheet('updateMobile');
  return true;
}

/** The customer's orders, those placed online page by page. */
export function useOrderHistory(mode: OrderMode) {
  const { orderFilterValue: range } = useOrderSwitches();
  const mobile = useAppSelector(({ auth }) => customerCountry(auth)?.data?.basicInfo?.mobile);
  const { orderList, storeOrdersList, allOrdersDetails, orderListOffset, orderChanges } =
    useAppSelector((state) => state.myAccount);
  const [attempt, setAttempt] = useState(0);
  const wanted = [mode, mobile, attempt, orderChanges].join();
  const [answer, setAnswer] = useState({ to: '', attempt: 0, success: true });
  const [lacksPage, setLacksPage] = useState(false);
  const isLoading = answer.to !== wanted;

  const settle = useEffectEvent((success: boolean) => {
    // What the shopper did not ask for fails in silence.
    if (!success && attempt > answer.attempt) errorToast();
    setAnswer({ to: wanted, attempt, success });
  });
  useEffect(() => {
    store.dispatch(setCurrentSelectedOrder());
  }, []);
  useEffect(() => {
    let isWanted = true;
    const loading = mode === 'online' ? loadPage(range, 0) : loadStoreOrders(mobile);
    void loading.then((success) => isWanted && settle(success));
    return () => {
      isWanted = false;
    };
  }, [mode, mobile, range, wanted]);

  async function loadMore() {
    setLacksPage(false);
    setLacksPage(!(await loadPage(range, (orderListOffset + 1) * PAGE)));
  }

  const hasMore = mode === 'online' && orderList.length < (allOrdersDetails.recordsTotal ?? 0);
  return {
    orders: mode === 'online' ? orderList : storeOrdersList,
    isLoading,
    hasFailed: !isLoading && !answer.success,
    hasMore,
    /** The page after those that are shown did not come. */
    lacksPage,
    reload: () => setAttempt((count) => count + 1),
    loadMore: () => {
      if (hasMore) void loadMore();
    },
  };
}
