import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

interface PersistableData {
  trackData: unknown[];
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
  },
});

export const persistableData = slice.reducer;
export const { setCartAnalyticsData } = slice.actions;
