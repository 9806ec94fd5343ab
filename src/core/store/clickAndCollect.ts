import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { StoreRecord } from '#/core/records/stores';

const initialState: { storesList: StoreRecord[] } = { storesList: [] };

const slice = createSlice({
  name: 'ClickAndCollect',
  initialState,
  reducers: {
    setStoresList(state, { payload }: PayloadAction<StoreRecord[]>) {
      state.storesList = payload;
    },
  },
});

export const clickAndCollect = slice.reducer;
export const { setStoresList } = slice.actions;
