import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

const slice = createSlice({
  name: 'plp',
  initialState: {
    /** Android only. Product cards have an image carousel if there is enough memory. */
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
