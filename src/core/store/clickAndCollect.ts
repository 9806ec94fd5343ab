import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { StoreRecord } from '#/core/records/stores';

import { setCountry } from './auth';

const initialState: { storesList: StoreRecord[] } = { storesList: [] };

const slice = createSlice({
  name: 'ClickAndCollect',
  initialState,
  reducers: {
    setStoresList(state, { payload }: PayloadAction<StoreRecord[]>) {
      state.storesList = payload;
    },
  },
  extraReducers: (builder) => builder.addCase(setCountry, () => initialState),
});

export const clickAndCollect = slice.reducer;
export const { setStoresList } = slice.actions;
