import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

interface PersistableData {
  trackData: unknown[];
}

const initialState: PersistableData = { trackData: [] };

/** The one slice that goes on from run to run as it is. */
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
