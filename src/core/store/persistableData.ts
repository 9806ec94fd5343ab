import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

/** A cart that is to become an order, for as long as its service has not said that it has. */
interface AskedOrder {
  cartId?: string | null;
  /** Who asked, and where: another shopper's cart is another one anyway. */
  shopper: string;
  askedAt: number;
}

interface PersistableData {
  trackData: unknown[];
  askedOrder?: AskedOrder;
}

const initialState: PersistableData = { trackData: [] };

/** The one slice that the store itself keeps from run to run. */
const slice = createSlice({
  name: 'persistableData',
  initialState,
  reducers: {
    setCartAnalyticsData(state, { payload }: PayloadAction<unknown[]>) {
      state.trackData = payload;
    },
    setAskedOrder(state, { payload }: PayloadAction<AskedOrder | undefined>) {
      if (payload) state.askedOrder = payload;
      else delete state.askedOrder;
    },
  },
});

export const persistableData = slice.reducer;
export const { setCartAnalyticsData, setAskedOrder } = slice.actions;
