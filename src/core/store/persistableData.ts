import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

const initialState: { trackData: unknown[] } = { trackData: [] };

/** The one slice that the store itself keeps from run to run. */
const slice = createSlice({
  name: 'persistableData',
  initialState,
  reducers: {
    setCartAnalyticsData(state, { payload }: PayloadAction<unknown[]>) {
      state.trackData = payload;
    },
  },
});

export const persistableData = slice.reducer;
export const { setCartAnalyticsData } = slice.actions;
