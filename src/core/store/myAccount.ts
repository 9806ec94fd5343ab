import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { OrderListItem, OrderListPage } from '#/core/records/orders';

import { setCountry } from './auth';

interface MyAccountState {
  /** The first page of the order history, shown while it’s refetched. */
  orderList: OrderListItem[];
}

const initialState: MyAccountState = { orderList: [] };

const slice = createSlice({
  name: 'myaccount',
  initialState,
  reducers: {
    setInitialOrderDetails(state, { payload }: PayloadAction<OrderListPage>) {
      state.orderList = payload.orderList;
    },
  },
  // Orders differ by country.
  extraReducers: (builder) => builder.addCase(setCountry, () => initialState),
});

export const myAccount = slice.reducer;
export const { setInitialOrderDetails } = slice.actions;
