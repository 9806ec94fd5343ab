import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { OrderDetails, TrackedShipment } from '#/core/records/orders';

import { setCountry } from './auth';

interface OrderConfirmationState {
  /** Of the latest order of this run, where it is known. */
  orderToken?: string;
  /** The order just placed. */
  orderDetails: OrderDetails;
  isOrderSucess: boolean;
  orderConfirmationLoading: boolean;
  /** The shipments on the home page's strip. */
  orderData: TrackedShipment[];
}

const initialState: OrderConfirmationState = {
  orderDetails: {},
  isOrderSucess: false,
  orderConfirmationLoading: true,
  orderData: [],
};

const slice = createSlice({
  name: 'orderConfirmation',
  initialState,
  reducers: {
    /** An order was placed: the confirmation must not show the one before it. */
    startOrderConfirmation(state, { payload }: PayloadAction<string | undefined>) {
      state.orderToken = payload;
      state.orderDetails = {};
      state.isOrderSucess = false;
      state.orderConfirmationLoading = true;
    },
    setOrderConfirmationDetails(state, { payload }: PayloadAction<OrderDetails>) {
      state.orderDetails = payload;
    },
    setOrderStatus(state, { payload }: PayloadAction<boolean>) {
      state.isOrderSucess = payload;
      state.orderConfirmationLoading = false;
    },
    /** The details came or failed: nothing is awaited any more. */
    setOrderConfirmationLoader(state) {
      state.orderConfirmationLoading = false;
    },
    setOrderDataForTracking(state, { payload }: PayloadAction<TrackedShipment[] | undefined>) {
      state.orderData = payload ?? [];
    },
  },
  extraReducers: (builder) =>
    builder.addCase(setCountry, (state) => {
      state.orderData = [];
    }),
});

export const orderConfirmation = slice.reducer;
export const {
  startOrderConfirmation,
  setOrderConfirmationDetails,
  setOrderStatus,
  setOrderConfirmationLoader,
  setOrderDataForTracking,
} = slice.actions;
