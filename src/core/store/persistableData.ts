import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

interface PersistableData {
  trackData: unknown[];
}

const initialState: PersistableData = { trackData: [] };

/** The only slice that is persisted as a whole. */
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
