import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

const slice = createSlice({
  name: 'plp',
  initialState: {
    /** Measured on Android only: tiles swipe through their pictures where there is enough. */
    totalRamMemoryInGb: 0,
  },
  reducers: {
    setTotalMemoryInGB(state, { payload }: PayloadAction<number>) {
      state.totalRamMemoryInGb = payload;
    },
  },
});

export const plp = slice.reducer;
export const { setTotalMemoryInGB } = slice.actions;
