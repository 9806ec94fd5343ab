import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { OrderListItem, OrderListPage } from '#/core/records/orders';

import { setCountry } from './auth';

interface MyAccountState {
  /** The first page of the order history, shown while it's refetched. */
  orderList: OrderListItem[];
  /** Incremented when an order changes, to refetch everything that shows orders. */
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
  // Orders differ by country.
  extraReducers: (builder) => builder.addCase(setCountry, () => initialState),
});

export const myAccount = slice.reducer;
export const { setInitialOrderDetails, ordersChanged } = slice.actions;
