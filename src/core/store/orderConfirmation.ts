import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { OrderDetails, TrackedShipment } from '#/core/records/orders';

import { setCountry } from './auth';

interface OrderConfirmationState {
  /** Token of the last order placed since the app started. */
  orderToken?: string;
  orderDetails: OrderDetails;
  isOrderSucess: boolean;
  orderConfirmationLoading: boolean;
  /** Shipments in the home page’s tracking strip. */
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
    /** Clears the previous order, so that the confirmation screen doesn’t show it. */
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
