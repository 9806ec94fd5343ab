import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { OrderListItem, OrderListPage } from '#/core/records/orders';

import { setCountry } from './auth';

interface MyAccountState {
  /** The latest orders: the history shows them at once when it is opened again. */
  orderList: OrderListItem[];
  /** Grows with every change to an order; whatever shows orders watches it and asks again. */
  orderChanges: number;
}

const initialState: MyAccountState = { orderList: [], orderChanges: 0 };

const slice = createSlice({
  name: 'myaccount',
  initialState,
  reducers: {
    setInitialOrderDetails(state, { payload }: PayloadAction<OrderListPage>) {
      state.orderList = payload.orderList;
    },
    ordersChanged(state) {
      state.orderChanges += 1;
    },
  },
  // Each country has its own orders.
  extraReducers: (builder) => builder.addCase(setCountry, () => initialState),
});

export const myAccount = slice.reducer;
export const { setInitialOrderDetails, ordersChanged } = slice.actions;
