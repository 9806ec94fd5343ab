import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { OrderListItem, OrderListPage, OrderRecord } from '#/core/records/orders';

import { setCountry } from './auth';

interface MyAccountState {
  /** The page of the order history that came last; it tells how many orders there are. */
  allOrdersDetails: Partial<OrderListPage>;
  /** Every order loaded so far. */
  orderList: OrderListItem[];
  /** Pages loaded after the first. */
  orderListOffset: number;
  /** Grows with every change to an order; whatever shows orders watches it and asks again. */
  orderChanges: number;
  /** The order whose page is open; empty when there is none. */
  currentSelectedOrder: OrderRecord;
  storeOrdersList: OrderListItem[];
}

const initialState: MyAccountState = {
  allOrdersDetails: {},
  orderList: [],
  orderListOffset: 0,
  orderChanges: 0,
  currentSelectedOrder: {},
  storeOrdersList: [],
};

const slice = createSlice({
  name: 'myaccount',
  initialState,
  reducers: {
    setInitialOrderDetails(state, { payload }: PayloadAction<OrderListPage>) {
      state.allOrdersDetails = payload;
      state.orderList = payload.orderList;
      state.orderListOffset = 0;
    },
    setAllOrderDetails(state, { payload }: PayloadAction<OrderListPage | undefined>) {
      state.allOrdersDetails = payload ?? {};
      state.orderList = payload ? [...state.orderList, ...payload.orderList] : [];
    },
    setOrderListOffset(state, { payload }: PayloadAction<number | undefined>) {
      state.orderListOffset = payload ?? 0;
    },
    ordersHaveChanged(state) {
      state.orderChanges += 1;
    },
    setCurrentSelectedOrder(state, { payload }: PayloadAction<OrderRecord | undefined>) {
      state.currentSelectedOrder = payload ?? {};
    },
    setStoreOrders(state, { payload }: PayloadAction<OrderListItem[] | undefined>) {
      if (payload) state.storeOrdersList = payload;
    },
  },
  // Each country has its own orders.
  extraReducers: (builder) => builder.addCase(setCountry, () => initialState),
});

export const myAccount = slice.reducer;
export const {
  setInitialOrderDetails,
  setAllOrderDetails,
  setOrderListOffset,
  ordersHaveChanged,
  setCurrentSelectedOrder,
  setStoreOrders,
} = slice.actions;
